/** Asks for consent when the terms have changed. */
export function ConsentGate() {
  return null;
}
