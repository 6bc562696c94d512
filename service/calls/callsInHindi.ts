/**
 * Pairs English sentences with their Hindi wording. The keys repeat, letter for letter, messages
 * given to `refuse` in the call routes, such as 'This call is over', so rewording one there leaves
 * its key here without a match.
 */
export const callsInHindi = {
  'Somebody has just taken this time. Pick another one.': 'यह समय अभी किसी और ने ले लिया। कोई दूसरा चुनें।',
  'You have a call at this time already. Pick another one.': 'इस समय आपकी एक कॉल पहले से है। कोई दूसरा समय चुनें।',
  'A meeting link begins with https://': 'मीटिंग का लिंक https:// से शुरू होना चाहिए',
  'This call can no longer be cancelled': 'यह कॉल अब रद्द नहीं हो सकती',
  'The hours must end after they begin': 'ख़त्म होने का समय शुरू होने के बाद का रखें',
  'This time is no longer kept for you. Pick it again': 'यह समय अब आपके लिए नहीं रखा है। इसे फिर से चुनें',
  'This call is over': 'यह कॉल हो चुकी है',
};
