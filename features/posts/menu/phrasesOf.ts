/** What was typed as a list, each by itself. The comma in 5,000 parts nothing. */
export const phrasesOf = (typed: string) =>
  typed
    .split(/,(?!\d)|(?<!\d),/)
    .map((phrase) => phrase.trim())
    .filter(Boolean);
