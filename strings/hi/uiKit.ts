/*
 * Hindi labels for shared controls such as closing, copying, sharing, paging and time units;
 * `HindiOf` ties their shape to the English table.
 */
import type { uiKit as en } from '../en/uiKit';
import type { HindiOf } from '../HindiOf';

export const uiKit: HindiOf<typeof en> = {
  close: 'बंद करें',
  loading: 'लोड हो रहा है',
  copy: 'कॉपी',
  copied: 'कॉपी हो गया',
  share: 'शेयर',
  ended: 'ख़त्म हो गया',
  // Exactly 1 takes the singular घंटा; 0 gives "0 घंटे".
  hours: (count) => (count === 1 ? '1 घंटा' : `${count} घंटे`),
  units: { d: 'दिन', h: 'घंटे', m: 'मिनट', s: 'सेकंड' },
  previewNote: 'आप इसे मेंबर की तरह देख रहे हैं। कुछ भेजा नहीं जाएगा।',
  previewExit: 'प्रीव्यू बंद करें',
  clear: 'हटाएँ',
  pageBefore: 'पिछला',
  pageAfter: 'अगला',
  monthBefore: 'पिछला महीना',
  monthAfter: 'अगला महीना',
};
