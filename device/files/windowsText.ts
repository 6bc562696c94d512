/** What stands for the bytes 0x80 to 0x9F; those above are the same in Unicode. */
const OWN = '€\u0081‚ƒ„…†‡ˆ‰Š‹Œ\u008DŽ\u008F\u0090‘’“”•–—˜™š›œ\u009DžŸ';

/** Spreadsheets on Windows save their CSV files in letters of its own: read as UTF-8, × and ÷ are both "\uFFFD". */
export async function orWindowsText(text: string, bytes: () => Promise<Uint8Array>) {
  // Where other signs could be read, it is UTF-8, and some of its letters were lost before.
  if (!text.includes('\uFFFD') || /[\u0080-\uFFFC]/.test(text)) return text;
  return Array.from(await bytes(), (byte) => OWN[byte - 0x80] ?? String.fromCharCode(byte)).join('');
}
