/** What members read on a post of theirs that is held. */
export const member = { pill: 'जाँच चल रही है' };
