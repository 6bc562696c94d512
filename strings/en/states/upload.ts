export const upload = {
  tooBigTitle: 'This file is too big',
  kindCap: (kind: string, most: string, size: string) =>
    `A ${kind} can be up to ${most}. This one is ${size}.`,
  dailyBody: (most: string, left: string, kind: string, size: string) =>
    `You can upload ${most} a day, and ${left} is left today. This ${kind} is ${size}.`,
  kindWord: { image: 'photo', video: 'video', audio: 'voice note', file: 'file' },
  pickAnother: 'Pick another',
  ok: 'OK',
};
