export const preview = 'Preview';
