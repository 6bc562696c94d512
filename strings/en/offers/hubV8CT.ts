/**
 * Holds one heading, kept separate from its namesakes in other modules.
 */
export const hubV8CT = {
  howItWorks: 'How it works',
};
