export const deletionScheduled = {};
