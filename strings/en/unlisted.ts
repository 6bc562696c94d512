/**
 * Tells why something is unlisted and what that means for buyers.
 */
export const unlisted = {
  tag: 'Unlisted',
  line: (reason: string) => `zelmora has unlisted this: ${reason}`,
  meaning: 'Members cannot find or buy it for now. Those who have bought it keep it.',
};
