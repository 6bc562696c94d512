export const LEAST_LENGTH = 8;

const hasMix = (password: string) => /[^A-Za-z]/.test(password);

/** Whether the digits of a password contain the phone number, even with signs between them. */
function containsPhone(password: string, phone = '') {
  const kept = phone.replace(/\D/g, '').slice(-10);
  return kept.length >= 8 && password.replace(/\D/g, '').includes(kept);
}

/** From nothing typed (0) over weak (1) and okay (2) to strong (3 and 4). */
export function passwordStrength(password: string, phone?: string): 0 | 1 | 2 | 3 | 4 {
  if (!password) return 0;
  if (password.length < LEAST_LENGTH || containsPhone(password, phone)) return 1;
  if (!hasMix(password)) return 2;
  return password.length >= 12 ? 4 : 3;
}

export const passwordChecks = (password: string, phone?: string) => ({
  length: password.length >= LEAST_LENGTH,
  mix: hasMix(password),
  notPhone: password !== '' && !containsPhone(password, phone),
});

export const signUpReady = (name: string, otherReady: boolean, password: string) =>
  name.trim() !== '' && otherReady && password.length >= LEAST_LENGTH;

export const resetReady = (code: string, password: string) =>
  /^\d{6}$/.test(code) && password.length >= LEAST_LENGTH;
