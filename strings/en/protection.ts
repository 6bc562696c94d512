export const protection = {
  title: 'Content protection',
  purpose: 'Choose what members can do with your posts.',
  screenshots: 'Block screenshots',
  screenshotsMeta: 'In groups, on phones. Not in the Feed or in browsers',
  copying: 'Copy and forward',
  copyingMeta: 'Members can pass posts on',
  everywhere: 'A change is for all groups that you have now. New groups begin without protection.',
  groups: 'Your groups now',
  blocked: 'No screenshots',
  possible: 'Screenshots possible',
  mayCopy: 'copying on',
  noCopy: 'copying off',
};
