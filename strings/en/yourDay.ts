export const yourDay = {};
