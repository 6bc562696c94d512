/*
 * Holds Hindi texts for the personal area in five objects: the main page, the reader's own
 * communities, saved items, the profile editor and the creator credentials. One type-only
 * namespace import supplies the English shapes for them all, so nothing from the English module is
 * loaded at run time through this import.
 */
import type * as en from '../../en/shell/me';
import type { HindiOf } from '../../HindiOf';

export const me: HindiOf<typeof en.me> = {
  title: 'मैं',
  settings: 'सेटिंग',
  signInOther: 'दूसरे डिवाइस पर साइन इन करें',
  sharePage: 'पेज शेयर करें',
  editPage: 'पेज बदलें',
  seeAsFans: 'फ़ैन की तरह देखें',
  editProfile: 'प्रोफ़ाइल बदलें',
  bioLink: 'लिंक पेज',
  copy: 'कॉपी',
  copied: 'कॉपी हो गया',
  yourStuff: 'आपकी चीज़ें',
  purchasesAndPlans: 'ख़रीदारी और प्लान',
  purchasesAndPlansMeta: 'ऑर्डर, सब्सक्रिप्शन, इनवॉइस',
  bookings: 'मेरा शेड्यूल',
  bookingsMeta: 'आपकी बुक की हुई कॉल, इवेंट और क्लास',
  ownCommunity: 'आपकी अपनी कम्युनिटी',
  startTitle: 'कम्युनिटी शुरू करें',
  startMeta: 'अपने लोगों को एक जगह लाएँ। यह मुफ़्त है।',
  numberPrivate: 'दूसरे मेंबर आपका नंबर कभी नहीं देखते',
  communities: 'कम्युनिटी',
  credits: 'क्रेडिट',
  orders: 'ऑर्डर',
  // The number leads and the wording stays the same for every count, including 0 and 1.
  savedCount: (count) => `${count} बाद के लिए रखे हैं`,
};

export const yours: HindiOf<typeof en.yours> = {
  free: 'मुफ़्त',
  manage: 'मैनेज',
  toDo: (count) => `${count} काम बाकी`,
};

export const saved: HindiOf<typeof en.saved> = {
  // The name is followed by a postposition, so it goes in bare, without a trailing particle.
  chatWith: (name) => `${name} के साथ चैट`,
  more: (title) => `${title} के और विकल्प`,
  // The argument is the whole time phrase in front of the verb. It needs any word for "on"
  // included, as none is added here.
  savedOn: (when) => `${when} सेव किया`,
};

export const profile: HindiOf<typeof en.profile> = {
  changePhoto: 'फ़ोटो बदलें',
  change: 'बदलें',
  shownOn: 'आपके लिंक पेज पर दिखती है',
  sinceBad: 'शुरू करने का साल एक बार देखें।',
  fixLinks: 'आपका एक लिंक काम नहीं कर रहा। उसे ठीक करके सेव करें।',
  qualRegulated: 'इस योग्यता का सबूत चाहिए। इसे “रजिस्ट्रेशन या डिग्री” में जोड़ें।',
  looksVerified: 'इससे लगता है कि zelmora ने आपको वेरिफ़ाई किया है। कृपया इसे दूसरे शब्दों में लिखें।',
  // A missing value or 0 gives the hint that explains the starting year, so the text never claims
  // "0 years". With 8 the sentence quotes "8 साल" as the page will show it and adds that the
  // figure is the creator's own, unchecked claim. The quoted part should stay equal to what the
  // page prints.
  sinceHelp: (years) =>
    years
      ? `पेज पर "${years} साल" दिखेगा। यह आपकी बात है, zelmora ने जाँचा नहीं है।`
      : 'जिस साल आपने शुरू किया। पेज पर तब से अब तक के साल दिखेंगे।',
};

export const creator: HindiOf<typeof en.creator> = {
  // The date precedes the word for "until", so it is passed without a preposition.
  validUntil: (date) => `${date} तक चलेगा`,
  credMeta: 'किसने दिया और कब, यह जोड़ें',
};
