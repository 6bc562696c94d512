/** The spaces between posts for `chatRuns`, on top of the 12 points that each post leaves below itself. */
export const CHAT_GAPS = { run: 0, mine: 8, group: 8 };
