/**
 * Supplies the texts for settings, language, appearance and help requests. Nearly all are
 * constants; the functions insert a number of open questions or a reply date. Some lines describe
 * behaviour, such as downloads being removed at sign-out while unsent work stays on the device, so
 * wording and behaviour have to change together.
 */
export const settings = {
  signOut: 'Sign out',
  signOutTitle: 'Sign out on this device?',
  signOutBody: 'Downloads are removed. What you haven’t sent stays on this device.',
  stay: 'Stay signed in',
  meHelp: 'Help',
  meHelpMeta: 'Answers, and people who can help',
  helpMetaOpen: (count: number) =>
    count === 1 ? '1 question we’re working on' : `${count} questions we’re working on`,
};

export const wideSettings = {
  profilePhoto: 'Profile photo',
  hindiMeta: 'The whole app in Hindi',
  englishMeta: 'The whole app in English',
};

export const language = {
  title: 'Language',
  sub: 'For the whole app',
  purpose: 'Posts and messages stay in the language people wrote them in.',
  data: 'Data',
  saver: 'Save data',
  saverHelp: 'Loads less in the background.',
};

export const appearance = {
  title: 'Appearance',
  sub: 'Colours and text size',
  purpose: 'Only on this phone.',
  light: 'Light',
  lightMeta: 'Bright all day',
  dark: 'Dark',
  darkMeta: 'Easier on the eyes at night',
  auto: 'Automatic',
  autoMeta: 'Same as your device',
  textSize: 'Text size',
  textSizeMeta: 'Slide until it’s easy to read.',
  sample: 'This is how your posts and messages will look.',
};

export const help = {
  waiting: 'Waiting for you',
  quote: 'Price sent',
  resolved: 'Sorted',
  looking: 'We’re on it',
  replyToday: 'Reply by today',
  replyTomorrow: 'Reply by tomorrow',
  // Takes a date already written out; replies due today or tomorrow have fixed entries of their
  // own.
  replyBy: (date: string) => `Reply by ${date}`,
  fromSupport: 'zelmora support',
};
