/** Says which community a link has just joined. */
export function LinkJoinedNote() {
  return null;
}
