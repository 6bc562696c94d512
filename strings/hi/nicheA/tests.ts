import type { tests as en } from '../../en/nicheA/tests';

export const tests: typeof en = {
  segAttempts: 'कोशिशें',
  segQuestions: 'सवाल',
  segSettings: 'सेटिंग',
  gateTitle: 'टेस्ट सदस्यों के लिए हैं',
  gateBody: 'टेस्ट देने के लिए कम्युनिटी से जुड़ें।',
  missedTitle: 'यह टेस्ट छूट गया',
  missedBody: (day, taken) =>
    [day && `बंद हुआ: ${day}।`, taken > 0 && `${taken} ${taken === 1 ? 'व्यक्ति' : 'लोगों'} ने दिया।`]
      .filter(Boolean)
      .join(' '),
  stillOpen: 'अब भी देखें',
  finalRanks: 'आख़िरी रैंक',
  topScore: (score) => `सबसे अच्छा: ${score}`,
  nextRanked: 'अगला टेस्ट',
  openNow: 'अभी खुला है',
  openNowTill: (day) => `${day} तक खुला`,
  see: 'देखें',
  start: 'शुरू करें',
  result: 'नतीजा',
  manage: 'मैनेज करें',
  rowDraft: (questions, minutes) => `ड्राफ़्ट · ${questions} · ${minutes}`,
  rowNew: (questions, minutes) => `${questions} · ${minutes}`,
  rowAttempted: (score, of, rank) => `${of} में से ${score}${rank ? ` · रैंक ${rank}` : ''}`,
  rowAttemptedNoScore: 'दे चुके हैं। स्कोर बाद में आएगा।',
  rowOpens: (when) => `खुलेगा: ${when}`,
  rowClosed: (when) => `बंद हुआ: ${when}`,
  rowClosedNoDate: 'बंद',
  rowLocked: (series) => `${series} के साथ आता है`,
};
