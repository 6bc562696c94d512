/**
 * Pairs English sentences of the market's refusals with their Hindi, keyed by the whole sentence,
 * so a new wording in a refusal needs the same change in its key.
 */
export const productsInHindi = {
  'Verify yourself before you sell': 'बेचने से पहले अपना वेरिफ़िकेशन करें',
  'Set its price first, or type 0 to give it away': 'पहले इसका दाम तय करें, या मुफ़्त देने के लिए 0 लिखें',
  'Some details of this product cannot be used': 'इस प्रोडक्ट की कुछ जानकारी सही नहीं है',
  'Something in this bundle is not sold here': 'इस बंडल की एक चीज़ यहाँ नहीं बिकती',
  'These variants do not fit the options': 'ये वेरिएंट विकल्पों से मेल नहीं खाते',
  'Add its prompts or a file first': 'पहले इसके प्रॉम्प्ट या एक फ़ाइल जोड़ें',
  'These prompts cannot be saved': 'ये प्रॉम्प्ट सेव नहीं हो सकते',
};
