/** The phone number on a quick sign-in card: enough for its owner. Numbers of an unknown form stay as they are. */
export function maskedPhone(phone: string | null): string | null {
  if (!phone) return null;
  const number = phone.replace(/\s/g, '');
  const prefix = ['+91', '+1'].find((code) => number.startsWith(code)) ?? number.slice(0, 3);
  const rest = number.slice(prefix.length);
  if (!number.startsWith('+') || rest.length < 6) return phone;
  return `${prefix} ${rest.slice(0, 2)}••• ••${rest.slice(-3)}`;
}
