export const hubLive = {};
