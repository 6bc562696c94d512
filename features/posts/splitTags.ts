/** A text cut at its hashtags: every second part is one. */
export const splitTags = (text: string) => (text.includes('#') ? text.split(/(#[\p{L}\p{N}_]+)/u) : [text]);
