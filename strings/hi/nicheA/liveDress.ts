import type { liveDress as en } from '../../en/nicheA/liveDress';
import type { HindiOf } from '../../HindiOf';
import { courseSebi } from './courseSebi';

export const liveDress: HindiOf<typeof en> = {
  fitTitle: 'लाइव वर्कआउट',
  fitPurpose: (name) => `जहाँ भी हों, ${name} के साथ कसरत करें।`,
  cookTitle: 'साथ पकाएँ',
  cookPurpose: (name) => `अपनी रसोई में ${name} के साथ, एक-एक कदम।`,
  tradeTitle: 'लाइव मार्केट सेशन',
  tradePurpose: (name) => `${name} के साथ बाज़ार को समझना सीखें।`,
  sebi: courseSebi,
};
