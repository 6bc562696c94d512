/*
 * Hindi texts for offering made-to-order work, joined with those of the address form.
 */
import { addressForm } from '../addressForm';
import type { mto as en } from '../../en/work/mto';
import type { HindiOf } from '../../HindiOf';

export const mto: HindiOf<typeof en> = {
  section: 'बेचें',
  askMeaning: (first) => `${first} से अपने लिए कुछ बनवाएँ`,
  // Without a price this turns into a plain label.
  fromShort: (price) => (price ? `${price} से शुरू` : 'शुरुआती दाम'),
  request: 'बनवाएँ',
  file: 'फ़ाइल',
  openPhoto: 'फ़ोटो खोलें',
  thisMonth: 'इस महीने',
  // Hindi names the total first: (2, 5) gives "5 में से 2 जगह बाकी".
  slotsLeft: (left, all) => `${all} में से ${left} जगह बाकी`,
  full: 'सब जगहें भर गईं',
  shipped: 'भेज दिया',
  ...addressForm,
};
