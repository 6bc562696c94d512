import type { enquiry as en } from '../../en/growth/enquiry';
import type { HindiOf } from '../../HindiOf';

export const enquiry: HindiOf<typeof en> = {
  title: 'इस क्रिएटर को लिखें',
  purpose: 'ब्रांड और बिज़नेस के लिए। जब तक दोनों हाँ न कहें, कुछ तय नहीं होता।',
  brandName: 'ब्रांड',
  contactName: 'आपका नाम',
  contactEmail: 'आपका ईमेल',
  brief: 'आपको क्या चाहिए?',
  briefPh: 'अक्टूबर में हमारे नए जूते पर एक रील',
  budget: 'आपका बजट',
  notSure: 'अभी तय नहीं',
  upTo: (amount) => `करीब ${amount}`,
  gstin: 'GSTIN',
  send: 'रिक्वेस्ट भेजें',
  problems: {
    brandName: 'लिखें कि आप किस ब्रांड से हैं',
    contactEmail: 'जवाब इसी पते पर आएगा, इसे देख लें',
    brief: 'थोड़े में लिखें कि आपको क्या चाहिए',
    gstin: 'GSTIN में 15 अक्षर और अंक होते हैं',
  },
  nobody: 'यहाँ कोई रिक्वेस्ट नहीं लेता',
  nobodyBody: 'पता शायद बदल गया है। क्रिएटर से नया पता पूछें।',
  forBrands: 'ब्रांड के लिए',
  forBrandsLine: (name) => (name ? `${name} से पेड पोस्ट की बात करें` : 'पेड पोस्ट की बात करें'),
};
