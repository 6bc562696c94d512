/** Shows the current toast. */
export function ToastHost() {
  return null;
}
