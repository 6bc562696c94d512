/**
 * Gives Hindi wordings for refusals and alerts about help requests, keyed by the English sentence
 * itself, so rewording that sentence in the code means changing its key here.
 */
export const helpInHindi = {
  'This request does not exist': 'यह रिक्वेस्ट नहीं मिली',
  'This request is closed. Open a new one': 'यह रिक्वेस्ट बंद हो चुकी है। नई रिक्वेस्ट भेजें',
  'Your last request is still open. Write there': 'आपकी पिछली रिक्वेस्ट अभी खुली है। वहीं लिखें',
  'This is paid already': 'इसका पेमेंट हो चुका है',
  'This offer no longer stands': 'यह ऑफ़र अब नहीं है',
  'Marked as sorted. If it is not, write back': 'इसे सुलझा हुआ माना गया है। अगर नहीं सुलझा, तो जवाब लिखें',
  'The reply is late. You can ask zelmora now': 'जवाब में देर हुई। अब आप zelmora से पूछ सकते हैं',
};
