import type { linkPage as en } from '../en/linkPage';
import type { HindiOf } from '../HindiOf';

export const linkPage: HindiOf<typeof en> = {
  profileAndLinks: 'प्रोफ़ाइल और लिंक',
  publicLinks: 'सबको दिखने वाले लिंक',
  editProfileSub: 'आपका नाम, फ़ोटो और आपके बारे में थोड़ा',
  bioLink: 'लिंक पेज',
  bioLinkShort: 'Instagram, YouTube और बाकी सबके लिए एक लिंक',
  preview: 'अपना लिंक पेज देखें',
  communityLinks: 'कम्युनिटी के लिंक',
  communityLinksSub: 'जो लिंक मेंबर को कम्युनिटी पेज पर मिलते हैं',
  scanQrSub: 'किसी कम्युनिटी से जुड़ें या क्रिएटर का पेज खोलें',
  rowTitles: {
    purchases: 'ख़रीदारी',
    saved: 'सेव किया हुआ',
    credits: 'क्रेडिट',
    notifications: 'अलर्ट',
    privacy: 'प्राइवेसी और साइन इन',
    language: 'भाषा और डेटा',
    devices: 'आपके डिवाइस',
    help: 'मदद',
    delete: 'अकाउंट हटाएँ',
  },
  rowSubs: {
    purchases: 'आपने क्या ख़रीदा, और आपके इनवॉइस',
    saved: 'जो पोस्ट और ऑफ़र आपने बाद के लिए रखे',
    credits: 'कितने बचे और कहाँ लगे',
    help: 'सवालों के जवाब, और मदद करने वाले लोग',
    notifications: 'हम आपको क्या बताएँ, और कब',
    privacy: 'किसे क्या दिखे, और आप कैसे साइन इन करें',
    language: 'हिंदी या अंग्रेज़ी, और डेटा की बचत',
    devices: 'आप कहाँ-कहाँ साइन इन हैं',
    delete: 'अकाउंट हमेशा के लिए बंद करें',
  },
};
