import type { aiA0 as en } from '../en/aiA0';
import type { HindiOf } from '../HindiOf';
import { resetDay } from '../resetDay';
import { shareTextNL } from './shareTextNL';

const back = (resetsAt: string) => {
  const day = resetDay(resetsAt, shareTextNL.months);
  return day ? `${day} को फिर मिलेंगे।` : 'अगले महीने फिर मिलेंगे।';
};

export const aiA0: HindiOf<typeof en> = {
  states: {
    pausedDrafts: 'AI अभी आराम पर है। जवाब आप ख़ुद लिख सकते हैं।',
    failedTitle: 'AI यह नहीं लिख पाया',
    failedBody: 'कुछ भेजा नहीं गया। फिर से कोशिश करें, या कोई सेव किया जवाब लें।',
    tryAgain: 'फिर से कोशिश करें',
    savedReplies: 'सेव किए जवाब',
    seeUsage: 'इस्तेमाल देखें',
    limitTitle: (used, allowance) => `${allowance} में से ${used} AI क्रेडिट इस्तेमाल हुए`,
    limitBody: back,
    limitShort: (resetsAt) => `इस महीने के AI क्रेडिट ख़त्म हो गए। ${back(resetsAt)}`,
    proTitle: 'जवाब पहले से लिखे हुए',
    proTag: 'Pro',
    proSub: (price) => `${price}/माह`,
    proOf: (creator) => `यह ${creator} के Pro प्लान के साथ मिलता है। वह प्लान सिर्फ़ क्रिएटर ले सकते हैं।`,
    proVoice: 'बिल्कुल आपके अंदाज़ में',
    proVoiceMeta: 'AI आपके जवाबों से सीखता है',
    proMany: 'कई चैट एक साथ',
    proManyMeta: 'ड्राफ़्ट देखें और भेज दें',
    proAuto: 'आसान सवालों के जवाब अपने आप',
    proAutoMeta: 'दाम, एक्सेस और रिफ़ंड, आपके शब्दों में',
    proFee: 'कम फ़ीस',
    proFeeMeta: 'हर बिक्री का ज़्यादा हिस्सा आपका',
    seePro: 'Pro देखें',
    notNow: 'अभी नहीं',
    queueProTitle: 'जवाब लिखे हुए मिलेंगे',
    queueProBody: 'Pro में AI हर चैट का जवाब लिखकर रखता है। आप देखकर भेजते हैं।',
    queueProCta: (price) => `Pro लें · ${price}/माह`,
    clipsLimitTitle: (allowance) => `सभी ${allowance} AI क्रेडिट इस्तेमाल हो गए`,
    clipsLimitBody: (resetsAt) => `${back(resetsAt)} आपके वीडियो सुरक्षित हैं।`,
    clipsUsed: 'AI क्रेडिट',
    clipsResets: back,
  },
  reads: {
    title: 'AI क्या पढ़ता है',
    sub: 'हर काम के लिए जितना ज़रूरी है, बस उतना।',
    drafts: 'जवाब के ड्राफ़्ट',
    draftsMeta: 'वह चैट और आपके पिछले जवाब',
    summary: 'हफ़्ते का सार',
    summaryMeta: 'उस हफ़्ते की पोस्ट और कमेंट',
    check: 'सुरक्षा जाँच',
    checkMeta: 'नई पोस्ट, दूसरों को दिखने से पहले',
    clips: 'क्लिप',
    clipsMeta: 'जो वीडियो आप चुनें',
    privacy: 'फ़ोन नंबर और पेमेंट AI के पास कभी नहीं जाते।',
    gotIt: 'समझ गए',
  },
  help: {
    thisMonth: 'इस महीने',
    usedOf: (used, allowance) => `${allowance} में से ${used}`,
  },
};
