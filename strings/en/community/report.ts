export const report = {
  undo: 'Undo',
  show: 'Show it',
  hiddenTitle: 'You reported this',
  hiddenMeta: 'Hidden for you only. Others see it unless the team takes it down.',
  keptMeta: 'The team left it up. It’s hidden for you only.',
};
