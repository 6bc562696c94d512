/** Of the switch in a group's settings, too. */
export const liveAdvice = {
  title: 'लाइव कॉल या सलाह',
  meaning:
    'अगर इस ग्रुप में लाइव मार्केट कॉल या सलाह दी जाती है, तो इसे चालू करें। ऐसा ग्रुप ख़रीद के साथ सिर्फ़ SEBI-रजिस्टर्ड क्रिएटर दे सकते हैं।',
};
