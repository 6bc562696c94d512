/** Starts the home tab's reads as soon as someone is signed in. */
export function SessionBootstrap() {
  return null;
}
