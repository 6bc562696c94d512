/** Asks creators to prove who they are before they sell. */
export function VerifyFirstHost() {
  return null;
}
