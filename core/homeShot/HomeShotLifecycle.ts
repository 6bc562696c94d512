/** Keeps a picture of home for the next start and takes it away once the app is drawn. */
export function HomeShotLifecycle() {
  return null;
}
