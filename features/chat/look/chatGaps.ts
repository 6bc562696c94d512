/** The spaces between posts for `chatRuns`, on top of the 12 points that a run leaves below itself. */
export const CHAT_GAPS = { run: 3, mine: 8, group: 8 };
