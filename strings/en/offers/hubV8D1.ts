/**
 * A single heading, reached through offers by this object's name.
 */
export const hubV8D1 = {
  howItWorks: 'How it works',
};
