import { grouped } from '../../grouped';

export const camera = {
  tooLong: 'This video is too long. Three minutes is the most.',
  failed: 'The video did not arrive. It is still here: send it again.',
  recordFailed: 'Nothing was recorded. Try again.',
  record: 'Start recording',
  stop: 'Stop recording',
  flip: 'Turn the camera',
  gallery: 'Pick from the gallery',
  sendAgain: 'Send again',
  sending: (percent: number) => `Sending, ${percent}%`,
  purpose: 'Hold the phone upright. A minute is the most.',
  ask: 'To film here, let zelmora use your camera and microphone.',
  allow: 'Allow',
};

export const captions = {
  title: 'Captions',
  pick: 'Pick a reel',
  untitled: 'Reel without a caption',
  captioned: 'Has captions',
  notYet: 'No captions yet',
  language: 'Language',
  languages: { en: 'English', hi: 'Hindi', 'hi-en': 'Hindi and English' },
  styles: {
    bold_pop: 'Bold',
    subtitle_bar: 'Bar',
    word_by_word: 'Word by word',
    minimal: 'Plain',
    none: 'None',
  },
  make: 'Write them',
  makeAgain: 'Write them anew',
  emptyLine: 'Every line needs words.',
  replaceAsk: 'Replace these captions?',
  replaceBody: 'AI writes new ones. What you corrected is lost.',
  replace: 'Replace',
  keepLines: 'Keep them',
  line: (at: string) => `Line at ${at}`,
  save: 'Save',
  saved: 'Captions saved',
};

export const clips = { title: 'Clips', badUrl: 'There is no public video at this address.' };

export const list = {
  title: 'Reels',
  empty: 'No reels yet',
  emptyBody: 'A reel reaches people who have not joined yet.',
  joined: (count: number) => (count === 1 ? '1 joined' : `${count} joined`),
  likes: (count: number) => (count === 1 ? '1 like' : `${grouped(count)} likes`),
  views: (shown: string, count: number) => (count === 1 ? '1 view' : `${shown} views`),
  status: { draft: 'Draft', scheduled: 'Planned', archived: 'Archived', published: 'Out' } as Partial<
    Record<string, string>
  >,
  search: 'Search reels',
  closeSearch: 'Close the search',
  noneFound: 'No reel has these words',
  liveNext: 'Next live session',
  watch: 'Watch',
  watchAll: 'Watch as members do',
  publish: 'Post now',
  editText: 'Edit the text',
  editPlan: 'Edit the text or time',
  pin: 'Pin to the top',
  unpin: 'Unpin',
  archive: 'Archive',
  untitled: 'Reel',
};
