/*
 * Collects Hindi text for topic-specific screens: jobs, deals, game tournaments, market notes and
 * a squad page. The groups are independent of one another and are all written inline. Their type
 * follows the English convNiche object.
 */
import type { convNiche as en } from '../en/convNiche';
import type { HindiOf } from '../HindiOf';

/**
 * Placeholder numbers belong to their own string. In m0Entry they run entry, target, stop loss, so
 * swapping them would misstate a trade. In dialogB33's body, {0} is the player count, {1} what
 * they leave and {2} the slot another squad gets. The deals purpose line uses {0} for who found
 * the deals and {1} for who may earn from a purchase. The 6 hours in the deals note is fixed text,
 * not a placeholder.
 */
export const convNiche: HindiOf<typeof en> = {
  buyCareer06: {
    labelFilter: 'फ़िल्टर',
    purposeNewMeansPosted: 'नई यानी पिछले {0} दिनों में पोस्ट हुई।',
    segNew: 'नई',
    segClosingSoon: 'जल्द बंद',
    segSaved: 'सेव की हुई',
    noteCreatorChecksEvery: 'हर नौकरी पोस्ट होने से पहले टीम उसे पढ़ती है। नौकरी के लिए कभी पैसे न दें।',
  },
  buyGadget02: {
    titleDeals: 'डील',
    subBookBuy: 'बुकिंग और ख़रीद · {0}',
    purposeDeals0Has: '{0} की ढूँढी हुई डील। आपके ख़रीदने पर {1} को कमाई हो सकती है।',
    segOpen: 'खुली',
    segClosed: 'बंद',
    noteTitleTomorrow: 'पहली 6 घंटे में ख़त्म',
    noteAnd6Hours: 'एक और कल ख़त्म होगी।',
  },
  buyGame02: {
    titleTournaments: 'टूर्नामेंट',
    subBookBuy: 'बुकिंग और ख़रीद · {0}',
    purposeRegisterYourSquad: 'जगह रहते अपना स्क्वॉड रजिस्टर करें।',
    segUpcoming: 'आने वाले',
    segPast: 'हो चुके',
    noteTitleSquadsFilled: 'भरे हुए स्क्वॉड',
    noteIsHowMany: 'यानी जितने स्क्वॉड खेल सकते हैं, उनमें से कितने रजिस्टर हो चुके हैं।',
  },
  buyGame13: {
    titleTournamentName: 'टूर्नामेंट',
    subTournaments0: 'टूर्नामेंट · {0}',
    tagCancelled: 'रद्द',
    t17ThisTournamentWonT: 'यह टूर्नामेंट नहीं होगा',
    mOrganiser0: 'आयोजक · {0}',
  },
  buyTrade07: {
    titleMarketNotes: 'मार्केट नोट',
    purposeOpenNotesAre: 'खुले नोट अभी चल रहे हैं। बंद नोट बताते हैं कि नतीजा क्या रहा।',
    segOpen: 'खुले',
    segClosed: 'बंद',
    noteCreatorLine: 'नोट एक इंसान की राय है, आपके पैसों के लिए सलाह नहीं।',
    t0: '{0} · तेज़ी',
    m0Entry: 'एंट्री {0} · टारगेट {1} · स्टॉप लॉस {2}',
    m0Posted: '{0} · {1}',
  },
  dialogB33: {
    titleMySquad: 'मेरा स्क्वॉड',
    sub0Community: '{0} · कम्युनिटी',
    dialogTitleWithdraw0: '{0} को हटाएँ?',
    dialogBodyAll0Players: 'सभी {0} खिलाड़ी {1} से बाहर हो जाएँगे। स्लॉट {2} किसी और स्क्वॉड को मिलेगा।',
    actionWithdrawSquad: 'स्क्वॉड हटाएँ',
    actionStayIn: 'बने रहें',
  },
};
