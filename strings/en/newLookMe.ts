export const newLookMe = {
  startTitle: 'Your creators. One big home.',
  startAccent: 'big',
  createAccent: 'account',
  welcomeAccent: 'back.',
  checkAccent: 'SMS',
  resetAccent: 'password',
};
