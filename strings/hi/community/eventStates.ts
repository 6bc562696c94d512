import type { eventStates as en } from '../../en/community/eventStates';
import type { HindiOf } from '../../HindiOf';

export const eventStates: HindiOf<typeof en> = {
  wordsMean: 'इन शब्दों का मतलब',
  notOnSale: 'बिक्री अभी शुरू नहीं',
  meansNotOnSale: 'टिकट बाद में खुलेंगे।',
  salesClosed: 'बिक्री बंद',
  meansSalesClosed: 'इवेंट होगा, पर अब टिकट नहीं मिलेंगे।',
  eventOver: 'इवेंट ख़त्म',
  meansOver: 'यह हो चुका है।',
  closedOn: (day) => `टिकट ${day} तक बिके।`,
  eventCancelled: 'रद्द',
  meansCancelled: 'यह इवेंट अब नहीं होगा।',
  seatsTaken: (seats, waiting) =>
    `${seats === 1 ? 'सीट भर गई' : `सभी ${seats} सीटें भर गईं`}${waiting > 0 ? ` · ${waiting} इंतज़ार में` : ''}`,
  placeInLine: (place) => `लाइन में आपका नंबर ${place} होगा`,
  ticketsTitle: 'टिकट',
  reminderSet: 'रिमाइंडर लगा है',
  missedIt: 'छूट गया?',
  recordingReady: 'देखने के लिए तैयार',
  recordingLater: (name) => `${name} की ओर से रिकॉर्डिंग बाद में आ सकती है`,
  watch: 'देखें',
  watchRecording: 'रिकॉर्डिंग देखें',
  recording: 'रिकॉर्डिंग',
  recordingAdded: (name) => `${name} ने जोड़ी`,
  recordingHolders: 'टिकट वालों के लिए',
  saveRecording: 'सेव करें',
  needRecordingLink: 'वीडियो का पूरा लिंक डालें।',
  recordingSaved: 'सेव हो गया।',
  recordingHint: 'यह लिंक सिर्फ़ टिकट वालों को मिलेगा।',
  recordingLabel: 'रिकॉर्डिंग का लिंक',
  recordingPlaceholder: 'https://…',
};
