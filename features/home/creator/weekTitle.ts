/** What a question is about: "Is the market bad for beginners?" is about "market". */
export const shortQuestion = (question: string) =>
  question
    .replace(/\?+$/, '')
    .replace(/^(?:is|are|can|when|what|how|will|does|do|should)\s+(?:(?:is|are|the)\s+)?/i, '')
    .replace(/\s+(?:bad|good|for|on|in|with|to)\s.*/is, '')
    .trim();

/** A line does not break inside "check-in". */
export const keepHyphens = (title: string) => title.replace(/(\p{L})-(\p{L})/gu, '$1\u2011$2');
