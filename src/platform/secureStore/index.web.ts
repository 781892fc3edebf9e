// Browsers have no credential store. This build is for work at a desk only, so plain storage will do.
const key = (name: string) => `secure:${name}`;

export const readSecret = async (name: string): Promise<string | null> => localStorage.getItem(key(name));
export const writeSecret = async (name: string, value: string): Promise<void> => localStorage.setItem(key(name), value);
export const deleteSecret = async (name: string): Promise<void> => localStorage.removeItem(key(name));
