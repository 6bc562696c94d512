/**
 * Maps English texts about cups to Hindi. The refusals about squads stand here word for word as
 * tournaments.ts raises them, so rewording one there means changing its key here too.
 */
export const tournamentsInHindi = {
  'You are in a squad already': 'आप पहले से एक स्क्वॉड में हैं',
  'Registration is closed': 'रजिस्ट्रेशन बंद है',
  'All places are taken': 'सभी जगहें भर गई हैं',
  'Another squad has this name': 'यह नाम किसी और स्क्वॉड का है',
  'No squad has this code': 'इस कोड का कोई स्क्वॉड नहीं',
  'This squad is full': 'यह स्क्वॉड भर गया है',
  'This tournament was cancelled': 'यह टूर्नामेंट रद्द हो गया',
  'This tournament takes place after all': 'यह टूर्नामेंट अब होगा',
  'The results are there': 'नतीजे आ गए हैं',
  'The results have changed': 'नतीजे बदल गए हैं',
  'The room is set': 'रूम तैयार है',
  'The room has changed': 'रूम बदल गया है',
};
