export const hubLinks = {};
