import type { protection as en } from '../en/protection';
import type { HindiOf } from '../HindiOf';

export const protection: HindiOf<typeof en> = {
  title: 'कंटेंट की सुरक्षा',
  purpose: 'तय करें कि मेंबर आपकी पोस्ट के साथ क्या कर सकते हैं।',
  screenshots: 'स्क्रीनशॉट रोकें',
  screenshotsMeta: 'ग्रुप में, फ़ोन पर। फ़ीड या ब्राउज़र में नहीं',
  copying: 'कॉपी और फ़ॉरवर्ड',
  copyingMeta: 'मेंबर पोस्ट आगे भेज सकते हैं',
  everywhere: 'आपके सभी ग्रुप के लिए, नए ग्रुप के लिए भी। किसी एक ग्रुप के लिए इसे उसकी सेटिंग में बदलें।',
  groups: 'अभी आपके ग्रुप में',
  blocked: 'स्क्रीनशॉट बंद',
  possible: 'स्क्रीनशॉट चालू',
  mayCopy: 'कॉपी चालू',
  noCopy: 'कॉपी बंद',
};
