import type { checkout as en } from '../en/checkout';
import type { HindiOf } from '../HindiOf';

export const checkout: HindiOf<typeof en> = {
  opening: 'पेमेंट खुल रहा है…',
  waiting: 'पेमेंट की जाँच हो रही है…',
  cancelled: 'पेमेंट पूरा नहीं हुआ।',
  failed: 'पेमेंट नहीं हो पाया। अगर पैसे कटे हैं, तो बैंक उन्हें लौटा देगा।',
  notConfirmed: 'बैंक ने अभी पुष्टि नहीं की है। दोबारा पेमेंट न करें: पैसे पहुँचते ही हम बता देंगे।',
  popupBlocked: 'ब्राउज़र ने पेमेंट की विंडो रोक दी। इस पेज के लिए पॉप-अप चालू करके फिर कोशिश करें।',
  unavailable: 'पेमेंट अभी नहीं हो पा रहे। आपके पैसे नहीं कटे हैं।',
};
