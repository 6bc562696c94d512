/**
 * Explains why an upload is refused and how a running one is getting on; sizes and limits arrive
 * as formatted text.
 */
export const upload = {
  tooBigTitle: 'This file is too big',
  // The sentence starts with "A", so kind must be a word that fits it, as the kindWord values do:
  // "photo" works, the key "audio" would not.
  kindCap: (kind: string, most: string, size: string) =>
    `A ${kind} can be up to ${most}. This one is ${size}.`,
  // Here the limits come before the kind, unlike kindCap. All four are strings, so the compiler
  // does not catch a swap.
  dailyBody: (most: string, left: string, kind: string, size: string) =>
    `You can upload ${most} a day, and ${left} is left today. This ${kind} is ${size}.`,
  kindWord: { image: 'photo', video: 'video', audio: 'voice note', file: 'file' },
  pickAnother: 'Pick another',
  ok: 'OK',
  dayTitle: 'Too big for today',
  dayFile: (kind: string, size: string) => `This ${kind} is ${size}.`,
  dayLeft: (left: string) => `${left} left today`,
  dayUsed: (used: string, most: string) => `${used} of ${most} used`,
  trim: 'Trim the video',
  photoInstead: 'Pick a photo',
  running: (count: number) => (count === 1 ? 'Uploading a file' : `Uploading ${count} files`),
  percent: (percent: number) => `${percent}%`,
  // Expects whole minutes, as nothing is rounded here.
  minutesLeft: (minutes: number) => (minutes === 1 ? 'About 1 minute left' : `About ${minutes} minutes left`),
};
