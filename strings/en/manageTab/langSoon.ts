export const langSoon = 'More languages follow soon.';
