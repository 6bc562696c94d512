/*
 * Hindi texts for a price offer: its version and state, how payment is split, when it is ready and
 * how it arrives.
 */
import type { quote as en } from '../../en/work/quote';
import type { HindiOf } from '../../HindiOf';

export const quote: HindiOf<typeof en> = {
  // Versions are told apart by number alone, as in "दाम 2".
  version: (version) => `दाम ${version}`,
  openUntil: (date) => `${date} तक खुला`,
  state: { approved: 'पेमेंट हुआ', replaced: 'बदला गया', expired: 'समय ख़त्म' },
  first: 'शुरू में',
  rest: 'बन जाने पर',
  readyBy: 'कब तक तैयार',
  readyOn: (date) => `${date} तक तैयार`,
  changes: 'मुफ़्त बदलाव',
  delivery: 'कैसे मिलेगा',
  deliveryKind: { file: 'फ़ाइलें', parcel: 'पार्सल' },
  includes: 'इसमें शामिल',
  note: 'नोट',
};
