export const creatorsInHindi = {
  'AI could not put this into other words': 'AI इसे दूसरे शब्दों में नहीं लिख पाया',
  'AI rests for the moment': 'AI अभी बंद है',
  'There is no such report': 'ऐसी कोई रिपोर्ट नहीं है',
  'This creator does not exist': 'यह क्रिएटर नहीं मिला',
  'This enquiry does not exist': 'यह रिक्वेस्ट नहीं मिली',
  'This month’s AI texts are used up': 'इस महीने के AI टेक्स्ट ख़त्म हो गए',
  'Writing with AI needs the Pro plan': 'AI से लिखने के लिए Pro प्लान चाहिए',
  'This enquiry has no chat': 'इस रिक्वेस्ट की कोई चैट नहीं है',
  'No bank has this code': 'इस IFSC का कोई बैंक नहीं मिला',
  'A plan is in the list twice': 'एक प्लान लिस्ट में दो बार है',
  'This is not set up': 'यह अभी चालू नहीं है',
};
