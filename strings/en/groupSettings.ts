export const groupSettings = {
  title: 'Group settings',
  archivedNote: 'This group is archived. You can read it, but nobody can post.',
  invite: 'Invite people',
  approve: 'Let in',
  reject: 'Say no',
  accentNone: 'No colour',
};
