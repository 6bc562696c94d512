/** A path without the community that it lies in. */
export const toolPathOf = (path: string) => path.replace(/^\/community\/[^/]+/, '');

/** Paths with a space between them; "[x]" stands for one segment. */
const formsOf = (text: string) => text.trim().split(/\s+/).join('|').replaceAll('[x]', '[^/]+');

/** Matches all paths that begin like one of these, letter by letter. */
export const beginningWith = (text: string) => new RegExp(`^(?:${formsOf(text)})`);

export const exactly = (text: string) => new RegExp(`^(?:${formsOf(text)})$`);
