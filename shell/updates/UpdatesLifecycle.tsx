/** Fetches a new version of the app and offers to start it. */
export function UpdatesLifecycle() {
  return null;
}
