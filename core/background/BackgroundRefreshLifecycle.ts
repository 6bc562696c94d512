/** Lends the open app's server data to background work, and plans that work while someone is signed in. */
export function BackgroundRefreshLifecycle() {
  return null;
}
