/*
 * Hindi texts for the styles a maker offers, meaning things made again and again at a set price.
 * `eg` and `nicheEx` supply examples for filling in forms, `styles` covers the list with its order
 * switch and monthly limit, and `mtoStyles` is a small part that `work.ts` spreads into `mto`.
 */
import type { eg as enEg, mtoStyles as enMto, nicheEx as enNiche, styles as en } from '../../en/work/styles';
import type { HindiOf } from '../../HindiOf';

/**
 * The space at the end is part of the text, so an example can follow directly.
 */
export const eg: HindiOf<typeof enEg> = 'जैसे: ';

/**
 * The three texts of a niche describe one and the same order: what the buyer asks for, what gets
 * made, and its size or extent. Change them together, or the example contradicts itself.
 */
export const nicheEx: HindiOf<typeof enNiche> = {
  other: {
    request: 'मम्मी के 60वें जन्मदिन का तोहफ़ा, जिस पर उनका नाम हो',
    what: 'आपकी फ़ोटो से बना पोर्ट्रेट',
    size: 'A4',
  },
  fitness: {
    request: 'मेरा 10K 62 मिनट का है, और मार्च में हाफ़ मैराथन पूरी करनी है',
    what: 'आपके लिए बना ट्रेनिंग प्लान',
    size: '12 हफ़्ते',
  },
  trading_finance: {
    request: 'महीने की कमाई ₹60,000, एक लोन है, पाँच साल में फ़्लैट लेना है',
    what: 'आपकी सैलरी के लिए पैसों का प्लान',
    size: 'प्लान और एक कॉल',
  },
  exam_prep: {
    request: 'बेटा ज्यामिति में कमज़ोर है और फ़रवरी में बोर्ड की परीक्षा है',
    what: 'पढ़ाई का प्लान और प्रैक्टिस शीट',
    size: '30 शीट',
  },
  careers: {
    request: 'कॉमर्स के बाद डेटा में पहली नौकरी के लिए मेरा CV',
    what: 'नए सिरे से लिखा आपका CV',
    size: 'CV और कवर लेटर',
  },
  cooking: {
    request: 'शनिवार को 20 लोगों के लिए बिना अंडे का चॉकलेट केक',
    what: 'आपके ख़ास दिन का केक',
    size: '1 किलो',
  },
  travel: {
    request: 'दो छोटे बच्चों के साथ हिमाचल में पाँच दिन, ट्रेन से',
    what: 'आपके लिए बना ट्रिप प्लान',
    size: '5 दिन',
  },
  lifestyle_fashion: {
    request: 'बहन की शादी के लिए हरी साड़ी के साथ का ब्लाउज़',
    what: 'आपके नाप का सिला ब्लाउज़',
    size: 'अस्तर के साथ',
  },
  arts_crafts: {
    request: 'दीवाली की फ़ोटो से हमारे चार लोगों के परिवार की वॉटरकलर पेंटिंग',
    what: 'आपके परिवार की वॉटरकलर पेंटिंग',
    size: 'A3, फ़्रेम के साथ',
  },
  ai_tools: {
    request: 'WhatsApp पर मेरी दुकान के ग्राहकों को हिंदी में जवाब देने वाला बॉट',
    what: 'आपकी दुकान के लिए चैटबॉट',
    size: 'एक महीने की मदद के साथ',
  },
};

export const mtoStyles: HindiOf<typeof enMto> = {
  priceFrom: (price) => `${price} से शुरू`,
  editTitle: 'स्टाइल बदलें',
};

export const styles: HindiOf<typeof en> = {
  // A count of 0 leaves the bare heading, without the dot and number.
  count: (count) => (count ? `आपके स्टाइल · ${count}` : 'आपके स्टाइल'),
  none: 'अभी कोई स्टाइल नहीं',
  noneBody: 'स्टाइल वह चीज़ है जो आप बार-बार बनाते हैं: एक तस्वीर, एक दाम और कितने दिन लगेंगे।',
  // The no-break space holds the dot to the end of the name, so a line can break only after the
  // dot and never starts with it.
  styleTitle: (name, price) => `${name}\u00A0· ${price}`,
  // With no free changes the second part is `false` and `filter(Boolean)` drops it, so no dot is
  // left hanging: (5, 0) gives "5 दिन में तैयार" and (5, 2) gives "5 दिन में तैयार · 2 बदलाव
  // मुफ़्त".
  styleMeta: (days, changes) =>
    [`${days} दिन में तैयार`, changes > 0 && `${changes} बदलाव मुफ़्त`].filter(Boolean).join(' · '),
  more: 'और',
  hiddenBy: (reason) => `zelmora ने छिपाया: ${reason}`,
  hiddenNoReason: 'zelmora ने छिपाया',
  orders: 'ऑर्डर',
  taking: 'ऑर्डर लें',
  takingOn: 'सदस्य अभी ऑर्डर कर सकते हैं',
  takingVerified: 'आपके वेरिफ़ाई होते ही',
  takingFirst: 'पहला स्टाइल जोड़ते ही',
  takingFull: 'यह महीना भर गया',
  awayUntil: (day) => `वापसी: ${day}`,
  limit: 'महीने की सीमा',
  limitNone: 'कोई सीमा नहीं',
  // The total comes first here, unlike in `slotsLeft` of `mto.ts`, which takes what is left first.
  // Both are plain counts, so a swap is easy to miss: (10, 4) gives "महीने में 10 · 4 बाकी".
  limitLine: (all, left) => `महीने में ${all} · ${left} बाकी`,
  change: 'बदलें',
  backNow: 'ऑर्डर फिर से चालू हैं',
  seeAsMember: 'सदस्यों की तरह देखें',
  share: 'शेयर करें',
  edit: 'बदलें',
  pause: 'रोकें',
  pauseLine: 'सदस्यों को नहीं दिखेगा। चल रहे ऑर्डर चलते रहेंगे।',
  paused: 'रोक दिया। फिर से चालू करने के लिए इसे खोलें।',
};
