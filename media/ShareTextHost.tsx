/** The phone has a share window of its own. */
export const ShareTextHost = () => null;
