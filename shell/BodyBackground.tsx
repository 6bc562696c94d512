/** Colours the page behind the app; the phone has none. */
export function BodyBackground() {
  return null;
}
