export const groupsInHindi = {
  'Until the creator is verified, only a monthly price can be kept':
    'क्रिएटर के वेरिफ़ाई होने तक सिर्फ़ महीने का दाम रखा जा सकता है',
  'Choose a real day': 'सही तारीख़ चुनें',
  'List up to 8 things': 'ज़्यादा से ज़्यादा 8 चीज़ें लिखें',
  'A paid group needs a price': 'पेड ग्रुप का दाम रखना होगा',
  'Choose a plan of this community': 'इसी कम्युनिटी का कोई प्लान चुनें',
  'This group could not be made': 'यह ग्रुप नहीं बन पाया',
  'Applications have closed': 'आवेदन बंद हो चुके हैं',
  'You cannot ask to join again yet': 'आप अभी दोबारा रिक्वेस्ट नहीं भेज सकते',
  'Buyers would lose a group': 'ख़रीदने वालों से एक ग्रुप छूट जाएगा',
  'This request was decided already': 'इस रिक्वेस्ट पर फ़ैसला हो चुका है',
  'They are not in yet and could not answer. Let them in first, then write to them.':
    'वे अभी कम्युनिटी में नहीं हैं और जवाब नहीं दे पाएँगे। पहले उन्हें अंदर लें, फिर मैसेज करें।',
  'Only premium or invite-only groups of this community': 'इस कम्युनिटी के सिर्फ़ पेड या इनवाइट वाले ग्रुप',
  'Live advice needs a SEBI registration': 'लाइव सलाह के लिए SEBI रजिस्ट्रेशन चाहिए',
  'This group no longer comes with your purchase, so it is closed to you now. Ask the creator about it.':
    'यह ग्रुप अब आपकी ख़रीद के साथ नहीं मिलता, इसलिए आपके लिए बंद हो गया है। इसके बारे में क्रिएटर से पूछें।',
  'Access lasts 1 to 3650 days': 'एक्सेस 1 से 3650 दिन का हो सकता है',
  'Send a list of groups': 'पहले ग्रुप चुनें',
  'The creator would like a short call': 'क्रिएटर आपसे छोटी कॉल करना चाहते हैं',
  'You are in this community now. Say hello!': 'अब आप इस कम्युनिटी में हैं। सबको नमस्ते कहें!',
  'You are in. Say hello!': 'आप ग्रुप में आ गए। सबको नमस्ते कहें!',
  'The creator did not let you in this time': 'इस बार रिक्वेस्ट मंज़ूर नहीं हुई',
};
