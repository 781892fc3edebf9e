export interface UploadFile {
  uri: string;
  name: string;
  type: string;
}

/** Puts a file of the page into a form. */
export async function appendFile(form: FormData, field: string, { uri, name, type }: UploadFile): Promise<void> {
  const content = await (await fetch(uri)).blob();
  form.append(field, new File([content], name, { type }));
}
