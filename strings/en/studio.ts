/**
 * Puts the community's name behind "Manage" to show where one is.
 */
export const studio = {
  crumb: (community: string) => `Manage · ${community}`,
};
