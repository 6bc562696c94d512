/**
 * Gives the Hindi for the English messages about verification and credentials, with the English
 * text itself as the key, so a message that is reworded where it is raised, even by one letter,
 * needs its key changed here as well.
 */
export const verificationInHindi = {
  'A PAN looks like this: ABCDE1234F': 'PAN ऐसा होता है: ABCDE1234F',
  'An account number has 9 to 18 digits': 'अकाउंट नंबर में 9 से 18 अंक होते हैं',
  'Checked. Members can see it now': 'जाँच हो गई। अब सदस्य इसे देख सकते हैं',
  'The date of birth is not right': 'जन्म की तारीख़ सही नहीं है',
  'The document did not arrive. Pick it again': 'कागज़ नहीं पहुँचा। इसे फिर से चुनें',
  'This document has run out': 'इस कागज़ की तारीख़ निकल चुकी है',
  'This is not your code any more': 'यह अब आपका कोड नहीं है',
  'We are still checking what you sent': 'आपने जो भेजा, उसकी जाँच अभी चल रही है',
  'We could not confirm some of your details': 'आपकी कुछ जानकारी की पुष्टि नहीं हो पाई',
  'We could not confirm this document': 'इस कागज़ की पुष्टि नहीं हो पाई',
  'You are verified already': 'आप पहले ही वेरिफ़ाई हो चुके हैं',
  'Your selfie did not arrive. Take it again': 'आपकी सेल्फ़ी नहीं पहुँची। इसे फिर से लें',
};
