import type { myPage as en } from '../../en/manageTab/myPageCard';
import type { HindiOf } from '../../HindiOf';

export const myPage: HindiOf<typeof en> = {
  card: 'शेयर कार्ड',
  cardHelp: 'आपका पेज एक तस्वीर में, स्टेटस या स्टोरी के लिए।',
  noHandle: 'पहले अपने पेज का लिंक लें। फिर आपका कार्ड तैयार है।',
  formatWhatsapp: 'WhatsApp',
  formatStory: 'स्टोरी',
  download: 'सेव करें',
  share: 'शेयर करें',
  moreLooks: 'और रूप',
};
