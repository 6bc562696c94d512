import type { batches as en } from '../en/batches';
import type { HindiOf } from '../HindiOf';
import { page } from './batches/page';
import { manage } from './batches/manage';

export const batches: HindiOf<typeof en> = {
  ...manage,
  ...page,
  hubLine: (count) => `${count} बैच`,
  hubLineMine: (name) => `आप ${name} में हैं`,
  hubEmptyCreator: 'अपना पहला बैच शुरू करें',
  dayShort: { MO: 'सोम', TU: 'मंगल', WE: 'बुध', TH: 'गुरु', FR: 'शुक्र', SA: 'शनि', SU: 'रवि' },
  everyDay: 'रोज़',
  addToCalendar: 'कैलेंडर में जोड़ें',
  present: 'हाज़िर',
  late: 'देर से',
  absent: 'गैरहाज़िर',
  excused: 'छुट्टी',
  notMarked: 'हाज़िरी नहीं लगी',
  ok: 'ठीक है',
  payNow: 'अभी भरें',
  feeTitle: (month, amount) => `${month} की फ़ीस, ${amount}`,
  feeTitleOnce: (amount) => `फ़ीस, ${amount}`,
  feeTitleFirstClass: (amount) => `पहली क्लास, ${amount}`,
  feeTitlePart: (part, of, amount) => `किस्त ${part}/${of}, ${amount}`,
  feePaused: 'फ़ीस भरने तक क्लास बंद है। अगली क्लास पर अगली फ़ीस देनी पड़ सकती है।',
  feePausedOnce: 'फ़ीस भरने तक क्लास बंद है।',
  awaitingLine: (lapses) => `सीट बनाए रखने के लिए ${lapses} तक भरें।`,
  feeDueKeep: (due, pauses) => `${due} को देनी है। सीट बनाए रखने के लिए ${pauses} तक भरें।`,
  feeOverdue: (pauses) => `फ़ीस बकाया है। आख़िरी दिन ${pauses} था।`,
  feeDue: (due) => `${due} को देनी है`,
  feeWaits: 'अभी यहाँ पेमेंट नहीं हो सकता। इससे कोई नुकसान नहीं: पेमेंट खुलने पर पूरा समय मिलेगा।',
  cohort: {
    joinCohort: 'बैच से जुड़ें',
    submit: {
      practice: 'अभ्यास भेजें',
      assignment: 'असाइनमेंट जमा करें',
      project: 'प्रोजेक्ट जमा करें',
      answer: 'जवाब जमा करें',
    },
  },
  widget: {
    mine: 'आपका बैच',
    open: 'बैच में सीट है',
    paid: 'फ़ीस जमा है',
    next: (when) => `अगली क्लास ${when}`,
    willMiss: (when) => `आपने बताया है कि ${when} की क्लास में नहीं आएँगे`,
    attended: (got, held) => `इस महीने ${held} में से ${got} क्लास में हाज़िर`,
    see: 'बैच देखें',
    join: 'बैच से जुड़ें',
  },
};
