/**
 * Holds the title under which retreats are listed.
 */
export const retreats = {
  title: 'Retreats',
};
