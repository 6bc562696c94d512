/*
 * Hindi texts for following a brand deal from first contact to payment or refusal. `lane` names
 * the five stages and `stageMeans` explains them under the same keys, so the two change together.
 * Notes stay with the creator, while the `tell` texts ask whether the brand should hear of a
 * refusal.
 */
import type { brandDeals as en } from '../../en/work/brandDeals';
import type { HindiOf } from '../../HindiOf';

export const brandDeals: HindiOf<typeof en> = {
  purpose: 'जो ब्रांड आपके साथ काम करना चाहते हैं, पहली बात से पोस्ट बनने तक।',
  change: 'स्टेज बदलें',
  stageTitle: 'यह डील कहाँ तक पहुँची?',
  stageSub: 'यह सिर्फ़ आपको दिखता है।',
  lane: {
    new: 'नई',
    negotiating: 'बात चल रही है',
    live: 'चालू',
    done: 'पूरी',
    declined: 'मना की',
  },
  stageMeans: {
    new: 'अभी जवाब नहीं दिया',
    negotiating: 'काम और दाम पर बात हो रही है',
    live: 'बात पक्की है, काम चल रहा है',
    done: 'पोस्ट हो गई, पैसे भी मिल गए',
    declined: 'आपने मना कर दिया',
  },
  reason: 'क्यों नहीं? (आपके नोट के लिए)',
  reasonNote: (reason) => `मना किया: ${reason}`,
  saveStage: 'स्टेज सेव करें',
  tell: (brand) => `${brand} को बताएँ?`,
  // An empty reason gives the general sentence instead of a pair of empty quotation marks.
  tellBody: (reason) => (reason ? `उन्हें यह दिखेगा: “${reason}”` : 'उन्हें पता चलेगा कि अभी बात नहीं बन पाएगी।'),
  tellYes: 'बता दें',
  tellNo: 'अपने पास रखें',
  notes: 'आपके नोट',
  notesSub: 'ब्रांड को ये कभी नहीं दिखते।',
  noNotes: 'दाम, तारीख़ें, किससे बात हुई …',
  addNotes: 'नोट लिखें',
  editNotes: 'नोट बदलें',
  saveNotes: 'नोट सेव करें',
  told: 'आपने उन्हें यह बताया',
};
