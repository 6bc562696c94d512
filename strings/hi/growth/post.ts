import { paidPost } from '../chatLines';
import type { post as en } from '../../en/growth/post';
import type { HindiOf } from '../../HindiOf';

export const post: HindiOf<typeof en> = {
  title: 'टाइटल',
  budgetLabel: 'बजट',
  photosHeading: 'फ़ोटो',
  paidPartnership: paidPost.paidPartnership,
  photoHeld: 'भेज दी। टीम के देखने के बाद आपकी फ़ोटो सबको दिखेगी।',
  openChallenge: 'चैलेंज खोलें',
  pick: 'पसंदीदा',
  markPick: 'पसंदीदा बनाएँ',
  unpick: 'पसंदीदा से हटाएँ',
  approve: 'मंज़ूर करें',
  reject: 'हटाएँ',
  likes: (count) => `${count} लाइक`,
  types: { photo: 'फ़ोटो पोस्ट', recipe: 'रेसिपी', itinerary: 'ट्रिप का प्लान' },
};
