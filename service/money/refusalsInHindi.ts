/**
 * Pairs English sentences with the Hindi ones to show in their place. The key is the whole
 * sentence, not the short code beside it: the receipt check refuses with 'store.other_account' and
 * 'This purchase belongs to another account', and only the latter is found here. A key therefore
 * has to match the words given to `refuse` to the letter, full stops included, and rewording one
 * there means changing it here too. The sentences have no gaps to fill in. What varies travels
 * apart from them, as `leftPaise` does beside 'This amount cannot be refunded'.
 */
export const moneyInHindi = {
  'An account number has 9 to 18 digits': 'अकाउंट नंबर में 9 से 18 अंक होते हैं',
  'This is not a UPI ID': 'यह UPI ID नहीं है',
  'This is not an IFSC': 'यह IFSC नहीं है',
  'This payout does not exist': 'यह पेआउट नहीं मिला',
  'A price can be ₹10,00,000 at most': 'दाम ज़्यादा से ज़्यादा ₹10,00,000 हो सकता है',
  'Change this plan in Google Play': 'यह प्लान Google Play में बदलें',
  'Your plan was not paid, so this group is closed to you now':
    'प्लान का पेमेंट नहीं हुआ, इसलिए यह ग्रुप अब आपके लिए बंद है',
  'Your paid time is over, so this group is closed to you now':
    'जिस समय का पेमेंट किया था वह पूरा हो गया, इसलिए यह ग्रुप अब आपके लिए बंद है',
  'Your free trial is over, so this group is closed to you now':
    'आपका मुफ़्त ट्रायल ख़त्म हो गया, इसलिए यह ग्रुप अब आपके लिए बंद है',
  'Your plan was not paid, so this community is closed to you now':
    'प्लान का पेमेंट नहीं हुआ, इसलिए यह कम्युनिटी अब आपके लिए बंद है',
  'Your paid time is over, so this community is closed to you now':
    'जिस समय का पेमेंट किया था वह पूरा हो गया, इसलिए यह कम्युनिटी अब आपके लिए बंद है',
  'Your free trial is over, so this community is closed to you now':
    'आपका मुफ़्त ट्रायल ख़त्म हो गया, इसलिए यह कम्युनिटी अब आपके लिए बंद है',
  'Get Pro first': 'पहले Pro लें',
  'Pro has ended': 'Pro ख़त्म हो गया',
  'Nothing can be bought here at the moment': 'अभी यहाँ कुछ ख़रीदा नहीं जा सकता',
  'Start a community first': 'पहले अपनी कम्युनिटी शुरू करें',
  'The trial is for those who have not had Pro yet': 'ट्रायल उन्हीं के लिए है जिन्होंने अब तक Pro नहीं लिया',
  'There is no invoice for this': 'इसका कोई इनवॉइस नहीं है',
  'This cannot be done with the plan as it is now': 'इस प्लान के साथ अभी यह नहीं हो सकता',
  'This plan does not exist': 'यह प्लान नहीं मिला',
  'Your plan is changed by our support': 'आपका प्लान हमारी सपोर्ट टीम बदलती है',
  'Join the community first': 'पहले कम्युनिटी से जुड़ें',
  'Join the community again to go on with this plan. It is paused now, and nothing was charged.':
    'इस प्लान को जारी रखने के लिए कम्युनिटी से फिर से जुड़ें। अभी यह रुका हुआ है और कोई पैसा नहीं लिया गया।',
  'There is no place in the group now. Your plan stays paused, and nothing was charged.':
    'ग्रुप में अभी जगह नहीं है। आपका प्लान रुका हुआ है और कोई पैसा नहीं लिया गया।',
  'There is nothing to refund': 'लौटाने के लिए कुछ नहीं बचा',
  'This amount cannot be refunded': 'इतनी रकम नहीं लौटाई जा सकती',
  'This cannot be bought here': 'इसे यहाँ नहीं ख़रीदा जा सकता',
  'This code is not for this purchase': 'यह कोड इस ख़रीद पर नहीं लगता',
  'This code no longer works': 'यह कोड अब नहीं चलता',
  'You have used this code already': 'यह कोड आप पहले इस्तेमाल कर चुके हैं',
  'Others are paying with its last uses. Try again later.':
    'इसके आख़िरी इस्तेमाल पर दूसरों का पेमेंट चल रहा है। बाद में फिर कोशिश करें।',
  'Somebody is paying for the last place. Try again tomorrow.':
    'आख़िरी जगह के लिए किसी का पेमेंट चल रहा है। कल फिर कोशिश करें।',
  'This coupon does not exist': 'ऐसा कोई कूपन नहीं है',
  'This is free now. There is nothing to pay for it': 'यह अब मुफ़्त है। इसके लिए कुछ नहीं देना',
  'This is not for sale': 'यह बिक्री के लिए नहीं है',
  'This order can no longer be paid': 'इस ऑर्डर का पेमेंट अब नहीं हो सकता',
  'This order does not exist': 'यह ऑर्डर नहीं मिला',
  'This payment could not be checked': 'इस पेमेंट की जाँच नहीं हो पाई',
  'This payment has no way back': 'इस पेमेंट से लौटने का पता गलत है',
  'This purchase belongs to another account': 'यह ख़रीद किसी और अकाउंट की है',
  'This purchase is for something else': 'यह ख़रीद किसी और चीज़ की है',
  'You are in already': 'आप पहले से जुड़े हुए हैं',
  'You already get a bigger discount': 'आपको इससे बड़ी छूट पहले से मिल रही है',
  'You have a plan for this. Go on with that one': 'इसका प्लान आपके पास पहले से है। उसी को जारी रखें',
  'You cannot buy from yourself': 'आप ख़ुद से नहीं ख़रीद सकते',
  'You have this already': 'यह पहले से आपके पास है',
};
