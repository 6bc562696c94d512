/** Shows the current dialog. */
export function DialogHost() {
  return null;
}
