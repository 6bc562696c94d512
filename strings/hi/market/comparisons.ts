export const comparisons = 'तुलना वाले पोल';
