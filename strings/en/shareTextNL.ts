import { months } from './months';

export const shareTextNL = {
  seeIt: 'See it on zelmora:',
  link: 'Link:',
  from: (item: string, by: string | null | undefined) =>
    by ? `From ${item} by ${by} on zelmora` : `From ${item} on zelmora`,
  sharedFrom: 'Shared from zelmora',
  jobTitle: (role: string, company: string) => `${role} at ${company}`,
  lastDate: (date: string) => `last date ${date}`,
  walkInTill: (date: string) => `walk-in till ${date}`,
  educationOnly: 'For education only, not investment advice.',
  sebi: (number: string) => `SEBI reg. ${number}`,
  days: ['Sun', 'Mon', 'Tue', 'Wed', 'Thu', 'Fri', 'Sat'],
  months,
  day: (weekday: string, dayOfMonth: number, month: string) => `${weekday} ${dayOfMonth} ${month}`,
  cardTitle: 'Message',
  cardHint: 'This text goes with the picture.',
  copy: 'Copy',
  copied: 'Message copied',
  pasteWithPicture: 'Message copied. Paste it with the picture.',
  captionCopied: (app: string) => `Caption copied. Paste it in ${app}.`,
};
