import type { trust as en } from '../../en/community/trust';
import { silence } from './silence';
import type { HindiOf } from '../../HindiOf';

export const trust: HindiOf<typeof en> = {
  ...silence,

  title: 'मेरा रिकॉर्ड',
  aboutCrumb: (community) => (community ? `${community} में` : ''),
  yourAppeal: 'आपकी अपील',
  recordCrumb: (community) => (community ? `मेरा रिकॉर्ड · ${community}` : 'मेरा रिकॉर्ड'),
  act: {
    mute: 'आपको म्यूट किया गया',
    unmute: 'आप फिर से पोस्ट कर सकते हैं',
    warn: 'आपको चेतावनी मिली',
    hold: 'आपकी पोस्ट रोकी गई',
    block: 'आपकी पोस्ट ब्लॉक हुई',
    remove: 'आपकी पोस्ट हटाई गई',
    allow: 'आपकी पोस्ट मंज़ूर हुई',
    ban: 'आपको बैन किया गया',
    expel: 'आपको हटाया गया',
  },
  mutedFor: (hours) => `${hours % 24 === 0 ? `${hours / 24} दिन` : `${hours} घंटे`} के लिए म्यूट`,
  warnFrom: (creator) => `${creator} की चेतावनी`,
  withStrike: (title, strike) => `${title} · स्ट्राइक ${strike}`,
  noStrike: 'आप पोस्ट करते रह सकते हैं।',
  reversed: 'वापस लिया गया',
  appealState: {
    open: 'अपील पर विचार हो रहा है',
    upheld: 'फ़ैसला वही रहा',
    reversed: 'वापस लिया गया',
    platform: 'अब zelmora के पास है',
  },
  answersBy: (creator, date) => (creator ? `${creator} का जवाब ${date} तक` : `जवाब ${date} तक मिलेगा`),
  strikes: (count) => (count === 0 ? 'कोई स्ट्राइक नहीं' : `${count} स्ट्राइक`),
  strikesFor: (days) => `हर स्ट्राइक ${days} दिन गिनी जाती है।`,
  decisions: 'क्या तय हुआ',
  noneTitle: (community) =>
    community ? `${community} में आपके ख़िलाफ़ कोई कार्रवाई नहीं हुई` : 'आपके ख़िलाफ़ कोई कार्रवाई नहीं हुई',
  aiTitle: 'अब इसे कोई इंसान पढ़ रहा है',
  aiBody: (date) => `आपकी पोस्ट अपने आप जाँच में रुकी थी। जवाब ${date} तक मिलेगा।`,

  noAddress: 'इसे कहाँ भेजें?',
  noAddressBody: 'पता एक बार डालें, अगले ऑर्डर के लिए तैयार रहेगा।',
  addAddress: 'पता डालें',
};
