export const eventsMore = {};
