export const google = {};
