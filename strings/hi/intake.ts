import type { intake as en } from '../en/intake';
import type { HindiOf } from '../HindiOf';
import { presets } from './intake/presets';
import { builder, entry, inbox } from './intake/manage';

export const intake: HindiOf<typeof en> = {
  healthIntake: 'चैट से पहले के सवाल',
  entry,
  builder,
  presets,
  owners: {
    product: 'प्रोडक्ट',
    booking_type: 'कॉल',
    consult: 'सलाह की चैट',
    report_type: 'लिखित रिपोर्ट',
    program: 'प्रोग्राम',
    group: 'ग्रुप का आवेदन',
    event: 'इवेंट',
    batch: 'बैच',
  },
  prompt: {
    title: (count) => `आपके लिए ${count} सवाल`,
    body: 'आपके जवाबों से क्रिएटर आपके लिए बेहतर तैयारी कर पाएँगे।',
    answer: 'जवाब दें',
    later: 'बाद में',
    change: 'अपने जवाब बदलें',
  },
  answer: {
    stepOf: (step, of) => `स्टेप ${step} / ${of}`,
    optional: 'चाहें तो',
    needed: 'ज़रूरी है',
    dontKnowTime: 'मुझे समय नहीं पता',
    typeAnswer: 'आपका जवाब',
    typeNumber: 'संख्या लिखें',
    noFile: 'फ़ोटो या PDF',
    addShort: 'जोड़ें',
    changeFile: 'बदलें',
    fileAdded: 'फ़ाइल जुड़ गई',
    uploading: (percent) => `अपलोड हो रही है… ${percent}%`,
    uploadingShort: 'अपलोड जारी',
    uploadFailed: 'अपलोड नहीं हुई। फिर से चुनें।',
    addPhotos: 'फ़ोटो जोड़ें',
    addMorePhotos: 'और फ़ोटो जोड़ें',
    removePhoto: 'फ़ोटो हटाएँ',
    photoFailed: 'एक फ़ोटो अपलोड नहीं हुई। उसे फिर से जोड़ें।',
    whoReads: 'आपके जवाब सिर्फ़ क्रिएटर और उनकी टीम देखते हैं।',
    stillOpen: (question, more) => `जवाब बाकी है: ${question}${more > 0 ? ` (और ${more} सवाल)` : ''}`,
    waitForUploads: 'आपकी सभी फ़ाइलें अभी अपलोड नहीं हुई हैं।',
    send: 'जवाब भेजें',
    goOn: 'आगे बढ़ें',
    skip: 'अभी नहीं',
    gone: 'ये सवाल अब नहीं हैं',
    goneBody: 'क्रिएटर ने इन्हें हटा दिया है। वापस जाकर आगे बढ़ें।',
  },
  answers: {
    ...inbox,
    privatePhoto: 'यह निजी तौर पर भेजी गई है। कृपया आगे न भेजें।',
  },
};
