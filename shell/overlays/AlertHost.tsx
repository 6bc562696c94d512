/** Shows alerts where the platform has none of its own. */
export function AlertHost() {
  return null;
}
