/*
 * Summarises in Hindi which tests a purchase opens now, later or for practice.
 */
import type { unlocksSub as en } from '../../en/tests/unlocksSub';

export const unlocksSub: typeof en = (open, toCome, over) => {
  // With nothing upcoming or closed a full sentence is returned, worded by whether any test is
  // open.
  if (toCome + over === 0) return open > 0 ? 'पेमेंट होते ही खुल जाएँगे।' : 'इसमें अभी कोई टेस्ट नहीं है।';
  // Zero counts become false and are filtered out below: 1, 2, 0 gives "1 अभी खुला, 2 आने वाले".
  const parts = [
    open > 0 && `${open} अभी ${open === 1 ? 'खुला' : 'खुले'}`,
    toCome > 0 && `${toCome} आने ${toCome === 1 ? 'वाला' : 'वाले'}`,
    over > 0 && `${over} बंद (अभ्यास के लिए)`,
  ];
  return parts.filter(Boolean).join(', ');
};
