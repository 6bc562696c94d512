export const chatMenu = {
  copy: 'Copy',
  copied: 'Copied',
};
