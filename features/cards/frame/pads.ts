/** Between a card's edge and what it says. */
export const HUB_PAD = 14;
/** Of a channel's post. Its cards and photos reach over it. */
export const CHANNEL_PAD = 14;
/** Of a card among the bubbles. */
export const CHAT_PAD = 14;
