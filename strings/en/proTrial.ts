export const proTrial = {};
