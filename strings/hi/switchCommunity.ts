/*
 * Holds Hindi texts for the community switcher, along with stock labels.
 */
import type { switchCommunity as en } from '../en/switchCommunity';
import type { HindiOf } from '../HindiOf';

export const switchCommunity: HindiOf<typeof en> = {
  title: 'आपकी कम्युनिटी',
  open: (name) => `${name}, कम्युनिटी बदलें`,
  here: 'आप यहाँ हैं',
  unread: (count) => `${count} बिना पढ़े`,
  search: 'अपनी कम्युनिटी खोजें',
  running: 'आप चलाते हैं',
  joined: 'आप जुड़े हैं',
  // Quotes the search text back exactly as typed.
  noMatch: (typed) => `आपकी कोई कम्युनिटी “${typed}” से नहीं मिलती।`,
  soldOut: 'बिक गया',
  // Has no zero branch, unlike the shop's onlyLeft; soldOut is the separate text for that case.
  onlyLeft: (stock) => `सिर्फ़ ${stock} बाकी`,
  left: (stock) => `${stock} बाकी`,
};
