/** Shows where a pending change of phone number stands. */
export function PhoneChangeHost() {
  return null;
}
