export const groupsInHindi = {
  'Choose a real day': 'सही तारीख़ चुनें',
  'List up to 8 things': 'ज़्यादा से ज़्यादा 8 चीज़ें लिखें',
  'A paid group needs a price': 'पेड ग्रुप की कीमत रखनी होगी',
  'Choose a plan of this community': 'इसी कम्युनिटी का कोई प्लान चुनें',
  'This group could not be made': 'यह ग्रुप नहीं बन पाया',
  'Applications have closed': 'आवेदन बंद हो चुके हैं',
  'You cannot ask to join again yet': 'आप अभी दोबारा जुड़ने के लिए नहीं पूछ सकते',
};
