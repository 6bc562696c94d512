/**
 * Wording for an activity that parents do with a child: its steps, a safety note, saving and
 * sharing.
 */
export const activity = {
  title: 'Activity',
  crumb: (community: string) => (community ? `Activity · ${community}` : 'Activity'),
  open: 'See the steps',
  save: 'Save',
  saved: 'Saved',
  share: 'Share this activity',
  steps: 'Steps',
  safety: 'Stay with your child all through, and keep small things away from little mouths.',
  openPost: 'Comments on this post',
  // The message leaves the app, so it names the community as well.
  shareMessage: (title: string, community: string) => `${title}: something to do together, from ${community}`,
};
