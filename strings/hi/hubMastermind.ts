import type { hubMastermind as en } from '../en/hubMastermind';
import type { HindiOf } from '../HindiOf';

export const hubMastermind: HindiOf<typeof en> = {
  creatorEmpty: 'एक छोटा ग्रुप शुरू करें, जिसमें लोग आवेदन से आएँ',
  youreIn: 'आप शामिल हैं',
  requested: 'आपका आवेदन भेज दिया गया है',
  byApplication: (count) => `आवेदन से · ${count} सदस्य`,
};
