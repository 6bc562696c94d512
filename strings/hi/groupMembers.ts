import type { groupMembers as en } from '../en/groupMembers';
import { grouped } from '../grouped';
import type { HindiOf } from '../HindiOf';

export const groupMembers: HindiOf<typeof en> = {
  title: 'मेंबर',
  purpose: (count) => `इस ग्रुप में ${count === 1 ? '1 व्यक्ति है' : `${grouped(count)} लोग हैं`}।`,
  via: { link: 'लिंक से', approval: 'मंज़ूरी से', invite: 'इनवाइट से', payment: 'पैसे देकर', synced: 'आपकी वेबसाइट से' },
  joined: (date) => `${date} से मेंबर`,
  owner: 'क्रिएटर',
  admin: 'एडमिन',
  remove: 'ग्रुप से हटाएँ',
  removeTitle: (name) => `${name} को हटाएँ?`,
  removeBody: (group) => `वे ${group} से हट जाएँगे, पर कम्युनिटी में रहेंगे। 7 दिन बाद वे फिर जुड़ सकते हैं।`,
  removeFromClassBody: () => 'वे चैट से हट जाएँगे। क्लास में उनकी सीट और फ़ीस बनी रहेगी।',
  removePaidBody: (group) =>
    `वे अभी ${group} से हट जाएँगे और उनका प्लान आगे नहीं बढ़ेगा। दिया हुआ पैसा वापस नहीं होगा, पर जब तक का पेमेंट है, वे 7 दिन बाद फिर जुड़ सकते हैं।`,
  removeWithPlanBody: (group) =>
    `वे ${group} से हट जाएँगे। जिस प्लान से वे यहाँ आए थे, वह चलता रहेगा, और 7 दिन बाद वे फिर जुड़ सकते हैं।`,
  removed: (name) => `${name} को हटा दिया`,
  none: 'अभी यहाँ कोई नहीं',
  noneBody: 'इस ग्रुप से जुड़ने वाले यहाँ दिखेंगे।',
};
