/** Room for a name drawn as a title: a long one may take a third line, in smaller letters. */
export function nameFit(name: string, fontSize: number, lineHeight: number) {
  const { length } = name.trim();
  if (length <= 26) return { style: null, lines: 2 };
  const [size, line] = length > 44 ? [14, 18] : [15, 19];
  const style = size < fontSize ? { fontSize: size, lineHeight: Math.min(lineHeight, line) } : null;
  return { style, lines: 3 };
}
