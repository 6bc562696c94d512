/** Listens to the signed-in account's own channel. */
export function AccountLive() {
  return null;
}
