export const allClear = 'This list is empty';
