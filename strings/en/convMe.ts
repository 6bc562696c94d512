export const convMe = {
  state06: { mShownNextTo: 'Shows next to everything you post' },
};
