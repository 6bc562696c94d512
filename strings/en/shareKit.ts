export const shareKit = {};
