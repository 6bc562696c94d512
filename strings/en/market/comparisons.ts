export const comparisons = 'Comparison polls';
