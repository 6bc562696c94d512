import type { deletionScheduled as en } from '../en/deletionScheduled';
import type { HindiOf } from '../HindiOf';

export const deletionScheduled: HindiOf<typeof en> = {
  inline: 'यह अकाउंट हटने वाला है। इसे रोकने का तरीका देखें।',
  title: 'आपका अकाउंट हटने वाला है',
  body: 'हमारी सपोर्ट टीम ने इसे बंद किया है। अगर यह गलती लगे, तो उस दिन से पहले अपील करें।',
  goesOn: 'इस दिन हमेशा के लिए हट जाएगा',
  contest: 'अपील करें',
  contestedTitle: 'हम देख रहे हैं',
  contested: 'हम आपको बताएँगे। तब तक कुछ नहीं हटेगा।',
};
