export const pasteLink = {};
