/*
 * Holds Hindi texts for a set of screens, grouped under short keys, including community settings,
 * orders, call booking and account settings. The account section also turns a text size index into
 * a word through the SIZES list.
 */
import type { simpleB as en } from '../en/simpleB';
import type { HindiOf } from '../HindiOf';

/**
 * Ordered from smallest to largest and looked up by position, so reordering or inserting an entry
 * changes which word a stored index shows. Index 2 is the normal size.
 */
const SIZES = ['सबसे छोटा', 'छोटा', 'सामान्य', 'बड़ा', 'सबसे बड़ा'];

export const simpleB: HindiOf<typeof en> = {
  s11: { purpose: 'आपकी कम्युनिटी मेंबर को कैसी दिखती है।', changeCover: 'कवर बदलें' },
  s12: { heading: (count) => `मेंबर · ${count}` },
  s18: { purpose: 'आपके ऑर्डर, और कौन सा कहाँ है।' },
  s20: {
    purpose: 'जो समय आपको ठीक लगे, चुनें।',
    // The label qualifies the word for call, and the detail follows the dot unchanged.
    sub: (label, detail) => `${label} की कॉल · ${detail}`,
    // The number of hours comes from the caller, but the promise that money returns by the way it
    // was paid is fixed text.
    payLine: (hours) => `${hours} घंटे पहले तक मुफ़्त रद्द। पैसा उसी तरह वापस आता है जिस तरह दिया था।`,
    // An empty or missing zone is shown as Indian time, so a caller must pass the zone whenever it
    // differs.
    timesOpen: (count, zone) => `· ${count} समय खुले · ${zone || 'भारतीय समय'}`,
  },
  s14: {
    sub: 'आपका अकाउंट और यह ऐप',
    purpose: 'आपके बारे में सब कुछ, एक जगह।',
    // Two fallbacks cover two cases. A null or undefined index becomes 2, giving "सामान्य"; an
    // index outside the list, such as 7, finds nothing and also ends at "सामान्य". An index of 0
    // is kept, because ?? does not treat it as missing.
    appearanceMeta: (mode, sizeIndex) => `${mode} · टेक्स्ट साइज़ ${SIZES[sizeIndex ?? 2] ?? 'सामान्य'}`,
    security: 'सुरक्षा',
    securityMeta: 'पासवर्ड, क्विक साइन-इन, आपके फ़ोन और कंप्यूटर',
  },
  s13: {
    purpose: 'नाम, कौन पोस्ट करे और कौन जुड़े।',
    whoCanJoin: 'कौन जुड़ सकता है',
    fromWebsite: 'आपकी वेबसाइट से',
    joinOpen: (community) => `${community} में कोई भी जुड़ सकता है।`,
    joinLink: 'जिसके पास लिंक है, वह जुड़ सकता है।',
    joinApproval: 'जो पूछते हैं, उन्हें एक-एक करके आप मंज़ूर करते हैं।',
    joinInvite: 'सिर्फ़ वे जुड़ सकते हैं जिन्हें आप बुलाएँ।',
    joinSynced: 'लोग आपकी वेबसाइट या प्लान से अपने आप जुड़ते हैं।',
    membersCanPostMeta: 'बंद: सिर्फ़ एडमिन पोस्ट करते हैं',
    holdMeta: 'पहले आप मंज़ूर करते हैं',
    hideMeta: 'मेंबर “Member 4821” दिखते हैं',
    safety: 'सुरक्षा',
    membersRow: 'मेंबर',
    people: 'लोग',
    peopleMeta: (count) => `${count} एडमिन`,
    aboutPlaceholder: 'आपकी कम्युनिटी के टिप्स और ख़बरें',
    // Members come first, then admins; both numbers are inserted without grouping.
    membersMeta: (members, admins) => `${members} मेंबर · ${admins} एडमिन`,
    moreOptions: 'और विकल्प',
    moreMeta: 'आख़िरी दिन, मेंबर की सीमा, ऑटो-पिन, प्रोफ़ाइल, इनवाइट',
  },
};
