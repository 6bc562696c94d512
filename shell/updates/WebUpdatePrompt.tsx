/** Offers to load the page's new version. */
export function WebUpdatePrompt() {
  return null;
}
