export const preview = 'देखें';
