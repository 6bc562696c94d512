export const offersInHindi = {
  'This booking does not exist': 'यह बुकिंग नहीं मिली',
  'This call is no longer offered': 'यह कॉल अब बुक नहीं होती',
  'This event does not exist': 'यह इवेंट नहीं मिला',
  'This is for paid members': 'यह सिर्फ़ पेड सदस्यों के लिए है',
};
