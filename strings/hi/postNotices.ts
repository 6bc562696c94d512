import type { postNotices as en } from '../en/postNotices';
import type { HindiOf } from '../HindiOf';

export const postNotices: HindiOf<typeof en> = {
  chatLine: {
    title: 'काम की बातें',
    aboutNote: 'इस विषय के नियम ये लाइनें माँगते हैं, इसलिए zelmora इन्हें दिखाता है।',
    sebiRegistered: (kind, number) => `SEBI ${kind} ${number} · सिर्फ़ पढ़ाई के लिए`,
    sebi_registration_for_market_notes: 'सिर्फ़ पढ़ाई के लिए, निवेश की सलाह नहीं',
    dermatologist_for_treatment: 'स्किन की दिक्कत में डॉक्टर को दिखाएँ',
    ad_label_on_tagged_products: 'टैग किए प्रोडक्ट विज्ञापन हो सकते हैं',
    listing_link_required: 'नौकरी को कंपनी के अपने पेज पर ज़रूर देखें',
  },
  members: {
    sebi_registration_for_market_notes: 'सिर्फ़ पढ़ाई के लिए, निवेश की सलाह नहीं।',
    dermatologist_for_treatment: 'स्किन की दिक्कत में डॉक्टर को दिखाएँ। यहाँ लिखी बातें इलाज की जगह नहीं लेतीं।',
    ad_label_on_tagged_products: 'विज्ञापन: टैग की गई चीज़ ख़रीदने पर क्रिएटर को कमाई हो सकती है।',
    listing_link_required: 'अप्लाई करने से पहले नौकरी को कंपनी के अपने पेज पर देख लें।',
  },
  creator: {
    sebi_registration_for_market_notes: 'निवेश के बारे में लिखने से पहले अपना SEBI रजिस्ट्रेशन जोड़ें।',
    dermatologist_for_treatment: 'यहाँ इलाज की सलाह सिर्फ़ स्किन के डॉक्टर दे सकते हैं।',
    ad_label_on_tagged_products: 'जिन पोस्ट में प्रोडक्ट टैग हैं, उन पर विज्ञापन लिखा आता है।',
    listing_link_required: 'हर नौकरी के साथ कंपनी के अपने पेज का लिंक दें।',
  },
  sebiRegistered: (kind, number) =>
    `क्रिएटर का SEBI रजिस्ट्रेशन: ${kind} ${number}। सिर्फ़ पढ़ाई के लिए, निवेश की सलाह नहीं।`,
  sebiForCreator: (number) =>
    `क्रिएटर का SEBI नंबर ${number} टीम की पोस्ट के नीचे दिखता है। मुनाफ़े का वादा कभी न करें।`,
  other: 'इस विषय के लिए ख़ास नियम हैं।',
  add: 'जोड़ें',
  gotIt: 'ठीक है',
};
