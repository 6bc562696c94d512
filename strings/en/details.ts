import { grouped } from '../grouped';

export const details = {
  label: 'Details',
  placeholder: 'Like who it is for and what to bring',
  help: 'What people want to know before they pay or join.',
  helpShort: 'What people want to know first.',
  helpLive: 'What you will show or talk about.',
  count: (length: number, limit: number) => `${grouped(length)} / ${grouped(limit)}`,
  tooLong: (limit: number) => `Only the first ${grouped(limit)} letters are saved. Make it shorter.`,
  draft: 'Draft with AI',
  drafting: 'Drafting…',
  needTitle: 'Add a title first. AI needs it to write.',
  undo: 'Undo',
  drafted: 'The draft is ready. Check it and change it before you save.',
  proGate: 'Draft with AI needs Pro. Write it yourself, or see Pro.',
  failed: 'AI could not draft this right now. Try again in a minute.',
  aBold: 'Bold',
  aItalic: 'Italic',
  aUnderline: 'Underline',
  aBullet: 'Bullet list',
};
