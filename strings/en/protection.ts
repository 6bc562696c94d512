export const protection = {
  title: 'Content protection',
  purpose: 'Choose what members can do with your posts.',
  screenshots: 'Block screenshots',
  screenshotsMeta: 'In groups, on phones. Not in the Feed or in browsers',
  copying: 'Copy and forward',
  copyingMeta: 'Members can pass posts on',
  everywhere: 'For all your groups, also new ones. For one group, change it in its settings.',
  groups: 'Your groups now',
  blocked: 'No screenshots',
  possible: 'Screenshots possible',
  mayCopy: 'copying on',
  noCopy: 'copying off',
};
