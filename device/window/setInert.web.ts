/** Keeps the keys and screen readers out of a part that is drawn, but not in sight. */
export function setInert(view: unknown, inert: boolean) {
  if (view instanceof HTMLElement) view.inert = inert;
}
