/*
 * Words account creation and onboarding; without a creator name the invitation uses a general
 * sentence, so no gap shows where the name would be.
 */
import { grouped } from '../../grouped';
import { topicWords } from '../topicWords';

export const auth = {
  brand: 'zelmora',
  joinSub: (creator: string | null | undefined) =>
    creator
      ? `Create an account to join ${creator}’s community. Other members never see your number.`
      : 'Create an account to join. Other members never see your number.',
};

export const onboard = {
  topicWords,
  noCodeInPhoto: 'There’s no QR code in this picture. Try another one.',
  // The test for 1 uses the number itself, before grouped prepares it for display.
  creatorMembers: (creator: string, members: number) =>
    members === 1 ? `${creator} · 1 member` : `${creator} · ${grouped(members)} members`,
};
