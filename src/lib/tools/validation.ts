const QUOTED_OR_DOTTED = /^(?:[^<>()[\]\\.,;:\s@"]+(?:\.[^<>()[\]\\.,;:\s@"]+)*|"[^"]+")$/;
const ADDRESS_OR_DOMAIN = /^(?:\[\d{1,3}(?:\.\d{1,3}){3}\]|(?:[a-zA-Z\d-]+\.)+[a-zA-Z]{2,})$/;

export function validEmail(email?: string | null): boolean {
  const at = email?.lastIndexOf('@') ?? -1;
  if (!email || at < 1) return false;
  const isMistyped = /.con$/.test(email); // meant to be .com
  return !isMistyped && QUOTED_OR_DOTTED.test(email.slice(0, at)) && ADDRESS_OR_DOMAIN.test(email.slice(at + 1));
}

export const validatePassword = (password?: string | null): boolean => /^\S{6,12}$/.test(password ?? '');

/** What people are called, in any script: Nur'Aini, Anne-Marie, Siva a/l Raman. */
export const validateName = (name?: string | null): boolean => /^(?=.*\p{L})[\p{L}\p{M}\s'’./-]+$/u.test(name ?? '');

/** PT. Maju Jaya; Somsak & Sons (Thailand) Co., Ltd. */
export const validCompanyName = (name: string): boolean =>
  name.length <= 100 && /^(?=.*[\p{L}\d])[\p{L}\p{M}\d\s'’"“”./,&+()–-]+$/u.test(name);
