/** Shows an invite or a failed payment in a window of its own where there is room. */
export function InviteHost() {
  return null;
}
