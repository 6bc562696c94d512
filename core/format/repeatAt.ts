/** Where a text stands for the second time; -1 when all differ. Capitals and outer blanks make no difference. */
export function repeatAt(texts: readonly string[]) {
  const plain = texts.map((text) => text.trim().toLowerCase());
  return plain.findIndex((text, at) => text !== '' && plain.indexOf(text) < at);
}
