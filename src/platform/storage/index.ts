export interface UploadFile {
  uri: string;
  name: string;
  type: string;
}

/** Puts a file of the device into a form; it is read while the form is sent. */
export async function appendFile(form: FormData, field: string, { uri, name, type }: UploadFile): Promise<void> {
  const { File } = await import('expo-file-system');
  // Phones send forms through Expo's `fetch`, which knows a file by its `bytes`, not by its address.
  form.append(field, { name, type, bytes: () => new File(uri).bytes() } as unknown as Blob);
}
