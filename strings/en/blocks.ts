export const blocks = {
  title: 'Hidden members',
  purpose: 'You don’t see what these people post here. They are not told.',
  since: (date: string) => `Hidden since ${date}`,
  unhide: 'Unhide',
  unhidden: (name: string) => `You see posts by ${name} again`,
  none: 'You have not hidden anyone',
  choose: 'Choose a member',
};
