const A = 0x1f1e6 - 'A'.charCodeAt(0);

/** The flag of a country, from its two letters. */
export const flagOf = (code: string) =>
  [...code.toUpperCase()].map((letter) => String.fromCodePoint(A + letter.charCodeAt(0))).join('');
