export interface UploadFile {
  uri: string;
  name: string;
  type: string;
}

/** Puts a file of the device into a form; the system reads it while it is sent. */
export async function appendFile(form: FormData, field: string, { uri, name, type }: UploadFile): Promise<void> {
  form.append(field, { uri, name, type } as unknown as Blob);
}
