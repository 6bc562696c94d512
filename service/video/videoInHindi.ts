/**
 * Maps the English messages about sessions, tips and videos to Hindi; a lookup needs exactly the
 * English wording used here.
 */
export const videoInHindi = {
  'This session is over': 'यह सेशन ख़त्म हो चुका है',
  'This session has not started': 'यह सेशन अभी शुरू नहीं हुआ',
  'This session is not on now': 'यह सेशन अभी नहीं चल रहा',
  'This session takes no tips': 'इस सेशन में टिप नहीं ली जाती',
  'You cannot tip yourself': 'आप ख़ुद को टिप नहीं दे सकते',
  'No public video was found there': 'वहाँ कोई पब्लिक वीडियो नहीं मिला',
};
