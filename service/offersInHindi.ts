/**
 * Pairs the English messages about offers, bookings and events with their Hindi. The keys must
 * match the refusal texts letter by letter, so both change together.
 */
export const offersInHindi = {
  'This booking does not exist': 'यह बुकिंग नहीं मिली',
  'This call is no longer offered': 'यह कॉल अब बुक नहीं होती',
  'This event does not exist': 'यह इवेंट नहीं मिला',
  'This is for paid members': 'यह सिर्फ़ पेड सदस्यों के लिए है',
  'A discount must end in the future': 'छूट की आख़िरी तारीख़ आगे की होनी चाहिए',
  'A discount must leave something to pay': 'छूट दाम से कम होनी चाहिए',
  'This is for one group only': 'यह सिर्फ़ एक ग्रुप के लिए है',
  'This is no longer offered': 'यह अब उपलब्ध नहीं है',
  'This takes no discount': 'इस पर छूट नहीं दी जा सकती',
};
