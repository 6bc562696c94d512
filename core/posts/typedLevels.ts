/** A price or an index as it was typed: "24,410", "₹1,390.50". */
export function parseLevel(text: string) {
  const value = Number(text.replace(/[,\s₹]/g, ''));
  return Number.isFinite(value) && value > 0 ? value : undefined;
}

/** Typed, but no figure: left out of the note it would be missed. 0 stands for none. */
export const isUnreadable = (text: string) =>
  text.trim() !== '' && parseLevel(text) === undefined && Number(text.replace(/[,\s₹]/g, '') || 'x') !== 0;

/** Beyond the target, as the entry sees it: a stop loss that was drawn after lies between the two. */
export function isStopBeyond({ entry, target, stop }: Record<'entry' | 'target' | 'stop', string>) {
  const [from, to, out] = [parseLevel(entry), parseLevel(target), parseLevel(stop)];
  if (!from || !to || !out || from === to) return false;
  return to > from ? out >= to : out <= to;
}
