import type { consent as en } from '../en/consent';
import type { HindiOf } from '../HindiOf';

export const consent: HindiOf<typeof en> = {
  updatedOne: (title) => `${title} में बदलाव हुआ है`,
  updatedMany: 'हमारी शर्तें बदली हैं',
  updatedRead: 'पढ़ें',
  updatedOk: 'ठीक है',
  changedTitle: 'हमारी शर्तें बदली हैं',
  changedAccent: 'बदली हैं',
  changedBody: 'zelmora आगे इस्तेमाल करने के लिए इन्हें मानना ज़रूरी है।',
  firstTitle: 'शुरू करने से पहले',
  firstAccent: 'शुरू',
  firstBody: 'ये यहाँ सबके लिए नियम हैं।',
  neededFrom: (date) => `${date} से ज़रूरी`,
  accept: 'मानें और आगे बढ़ें',
  later: 'बाद में',
  signOut: 'साइन आउट करें',
};
