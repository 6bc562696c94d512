export const eventWritesInHindi = {
  'Some details of this event cannot be used': 'इस इवेंट की कुछ जानकारी इस्तेमाल नहीं हो सकती',
  'Add a meeting link that begins with https://': 'https:// से शुरू होने वाला मीटिंग लिंक जोड़ें',
  'Each ticket needs a name and a price': 'हर टिकट का नाम और दाम ज़रूरी है',
  'The first part must be below the price, and the rest needs a date':
    'पहला हिस्सा दाम से कम हो, और बाकी के लिए तारीख़ दें',
  'Tickets that are sold must keep their seats': 'बिक चुके टिकटों की सीटें कम नहीं हो सकतीं',
  'Set its price first, or choose Free': 'पहले इसका दाम तय करें, या मुफ़्त चुनें',
  'This event was cancelled': 'यह इवेंट रद्द हो चुका है',
  'Pick a time that is still to come': 'आने वाला कोई समय चुनें',
  'Questions are closed': 'सवाल लेना बंद हो चुका है',
  'Write your question first': 'पहले अपना सवाल लिखें',
};
