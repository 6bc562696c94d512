export const dm = {
  title: 'Message',
  attachLabel: 'Attach',
  sendLabel: 'Send message',
  priority: (credits: number) => (credits === 1 ? 'Priority · 1 credit' : `Priority · ${credits} credits`),
  paying: 'Paying…',
  paidNotConfirmed: 'We’re waiting for your bank. Your message goes out as soon as it says yes.',
};
