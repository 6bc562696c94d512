export const hubV8D3 = {
  howItWorks: 'How it works',
};
