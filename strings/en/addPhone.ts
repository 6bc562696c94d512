export const addPhone = {
  title: 'Add your phone',
  accent: 'phone',
  why: {
    checkout: 'We send your receipts and updates on your order there.',
    creator: 'So that we can reach you about your community.',
    payouts: 'We check with you there before money moves.',
    general: 'You use it to sign in, and to get back in if you forget your password.',
  },
  sendCode: 'Send code',
  added: 'Phone added',
  changeTitle: 'Confirm your new number',
  changeAccent: 'number',
  changeWaits: (phone: string) =>
    `${phone} becomes your number once you enter its code. Wasn’t it you? Keep your old number there.`,
  enterCode: 'Enter the code',
  later: 'Later',
  changed: 'Your number was changed',
  keepOld: 'Keep my old number',
  keepOldTitle: 'Keep your old number?',
  keepOldBody: (phone: string) => `You go on signing in with ${phone}.`,
  nothingWaits: 'No new number is waiting',
  nothingWaitsBody: 'Start a change of number in Settings.',
};
