const GAP = ' · ';

/** Where a member's unsent words are kept: a chat that ends meanwhile leaves them to the next one. */
export const memberWordsKey = (communityId: string) => `consult.${communityId}`;

/** What a request opens with. The birth details go along in every chat. */
export const openingOf = (born: string | null, words: string) =>
  [born, words.trim()].filter(Boolean).join(GAP) || undefined;

/** The member's own words in it. */
export function ownWordsIn(opening: string, born: string | null) {
  if (born === null || !`${opening}${GAP}`.startsWith(`${born}${GAP}`)) return opening;
  return opening.slice(born.length + GAP.length);
}
