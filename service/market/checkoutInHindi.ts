/**
 * Gives the Hindi wording for English checkout messages, keyed by the whole sentence, such as the
 * PIN code refusal.
 */
export const checkoutInHindi = {
  'Something in your bag has just sold out': 'आपके बैग की एक चीज़ अभी-अभी बिक गई',
  'The PIN code does not fit this address': 'यह पिन कोड इस पते से मेल नहीं खाता',
  'There is no file to download': 'डाउनलोड के लिए कोई फ़ाइल नहीं है',
  'This bag cannot be ordered': 'इस बैग का ऑर्डर नहीं हो सकता',
  'This order is paid already': 'इस ऑर्डर का पेमेंट हो चुका है',
};
