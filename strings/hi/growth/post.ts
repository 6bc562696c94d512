import type { post as en } from '../../en/growth/post';
import type { HindiOf } from '../../HindiOf';

export const post: HindiOf<typeof en> = {
  title: 'नई पोस्ट',
  types: { photo: 'फ़ोटो पोस्ट', recipe: 'रेसिपी', itinerary: 'ट्रिप का प्लान' },
};
