/**
 * Pairs English texts with the Hindi shown in their place. The key is the whole English sentence,
 * not a code: creatorBy refuses with “This creator does not exist”, and that exact text is the key
 * here. Whoever rewords a message where it is raised must reword its key as well, down to the full
 * stop and the curly apostrophe in “This month’s AI texts are used up”, or the two no longer
 * match. The Hindi may say it differently: the line for an unknown bank code names the IFSC, which
 * the English does not.
 */
export const creatorsInHindi = {
  'People pay for this new plan on your website. Choose what it opens here.':
    'आपकी वेबसाइट पर लोग इस नए प्लान के पैसे दे रहे हैं। चुनें कि यहाँ इससे क्या खुलता है।',
  'It ran on the account of somebody who is off the team. Connect it again.':
    'यह जिसके अकाउंट से जुड़ा था, वे अब टीम में नहीं हैं। इसे फिर से जोड़ें।',
  'AI could not translate this': 'AI इसका अनुवाद नहीं कर पाया',
  'AI could not put this into other words': 'AI इसे दूसरे शब्दों में नहीं लिख पाया',
  'AI rests for the moment': 'AI अभी बंद है',
  'There is no such report': 'ऐसी कोई रिपोर्ट नहीं है',
  'This creator does not exist': 'यह क्रिएटर नहीं मिला',
  'This enquiry does not exist': 'यह रिक्वेस्ट नहीं मिली',
  'This month’s AI texts are used up': 'इस महीने के AI टेक्स्ट ख़त्म हो गए',
  'Writing with AI needs the Pro plan': 'AI से लिखने के लिए Pro प्लान चाहिए',
  'This enquiry has no chat': 'इस रिक्वेस्ट की कोई चैट नहीं है',
  'This is not an e-mail address': 'यह ईमेल पता सही नहीं है',
  'No bank has this code': 'इस IFSC का कोई बैंक नहीं मिला',
  'A plan is in the list twice': 'एक प्लान लिस्ट में दो बार है',
  'This app cannot be connected': 'यह ऐप नहीं जुड़ सकता',
  'This connection has no way back': 'यहाँ से ऐप में लौटने का रास्ता नहीं है',
  'Start again from the app': 'ऐप से फिर शुरू करें',
  'Connect this app first': 'पहले यह ऐप जोड़ें',
  'This is not set up': 'यह अभी चालू नहीं है',
  'This address is taken. Try another one.': 'यह पता किसी और का है। कोई दूसरा आज़माएँ।',
  'Not everybody may open this. Choose something that all can see.':
    'इसे सब नहीं खोल सकते। कुछ ऐसा चुनें जो सब देख सकें।',
  'A link begins with https:// or http://': 'लिंक https:// या http:// से शुरू होता है',
  'This qualification needs its papers checked first': 'पहले इसके कागज़ों की जाँच ज़रूरी है',
  'Only a check of the papers can make a page look verified': '“वेरिफ़ाइड” कागज़ों की जाँच के बाद ही लिख सकते हैं',
};
