/**
 * Pairs English sentences about gifts, returns and orders with their Hindi wording. The whole
 * English sentence is the key, so one that is reworded elsewhere, even by a comma, no longer finds
 * its entry here. Numbers such as the 7 days stand inside both texts and have to be changed in
 * each.
 */
export const afterSaleInHindi = {
  'A gift is for somebody else': 'तोहफ़ा किसी और के लिए होता है',
  'Choose a day from tomorrow on': 'कल या उसके बाद का दिन चुनें',
  'No member goes by this name. Try their phone number': 'इस नाम का कोई सदस्य नहीं है। उनका फ़ोन नंबर डालकर देखें',
  'Only a delivered parcel can be returned': 'पार्सल पहुँचने के बाद ही लौटाया जा सकता है',
  'Returns close 7 days after delivery': 'डिलीवरी के 7 दिन बाद वापसी नहीं हो सकती',
  'Several members go by this name. Use the phone number': 'इस नाम के कई सदस्य हैं। फ़ोन नंबर डालें',
  'This is not a GSTIN': 'यह GSTIN सही नहीं है',
  'Write the whole number with its country, like +91 98100 00006 or +1 416 555 0177':
    'देश के कोड के साथ पूरा नंबर लिखें, जैसे +91 98100 00006 या +1 416 555 0177',
  'This gift has arrived': 'यह तोहफ़ा पहुँच चुका है',
  'This plan cannot be given': 'यह प्लान तोहफ़े में नहीं दिया जा सकता',
  'Your gift was paid back to its giver, and your plan has stopped.':
    'आपके तोहफ़े के पैसे देने वाले को लौटा दिए गए, और आपका प्लान बंद हो गया है।',
  'You have asked for a return already': 'आप वापसी के लिए पहले ही कह चुके हैं',
};
