export const locale = 'en-IN';
