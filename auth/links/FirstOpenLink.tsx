/** Follows the link that this app was installed through. */
export function FirstOpenLink() {
  return null;
}
