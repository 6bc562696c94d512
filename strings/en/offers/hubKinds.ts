/**
 * Wording for calls, picks and shop links, including the ad label and the notice that someone may
 * earn from a link.
 */
export const hubKinds = {
  nextSlots: 'Next free times',
  askAbout: (topics: string) => `Ask me about: ${topics}`,
  askAnything: 'Ask me anything.',
  pick: (name: string) => `${name}’s pick`,
  ad: 'Ad',
  shopTheLook: 'Shop',
  percentOff: (percent: number) => `${percent}% off`,
  mayEarn: (name: string) => `${name} may earn from this`,
};
