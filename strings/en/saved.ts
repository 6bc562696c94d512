export const saved = {
  saveA11y: 'Save',
  savedA11y: 'Saved',
};
