/** What a double tap on a post adds. */
export const LIKE_EMOJI = '\u2764\uFE0F';

/** Nothing for people who have reacted already: a double tap never takes anything away. */
export const doubleTapReaction = (mine: readonly string[]) => (mine.length ? null : LIKE_EMOJI);
export const doubleTapLikes = (liked: boolean) => !liked;
