/*
 * Hindi wording for the creator's side of a consultation chat: the questions asked beforehand, the
 * one attached call and delivery times.
 */
import type { manage as en } from '../../en/consult/manage';
import type { HindiOf } from '../../HindiOf';
import { dueWords } from '../dueWords';

export const manage: HindiOf<typeof en> = {
  chat: 'सलाह की चैट',
  questions: 'चैट से पहले के सवाल',
  questionsSub: 'मेंबर एक बार जवाब देते हैं',
  required: 'जवाब देना ज़रूरी',
  optionalQ: 'चाहें तो',
  addQuestion: 'सवाल जोड़ें',
  callSlot: 'चैट के साथ एक कॉल',
  callNoneRow: 'अभी कोई कॉल नहीं',
  callPickBelow: 'नीचे अपनी एक कॉल चुनें।',
  callSetUpHint: 'ऐसी कॉल बनाएँ जिसे मेंबर बुक कर सकें।',
  callAdd: 'कॉल जोड़ें',
  // मिनट has no separate plural, so 1 and 30 share this template.
  minutes: (count) => `${count} मिनट`,
  callStop: 'इसे यहाँ न दिखाएँ',
  callHint: 'मेंबर इसे आपके सलाह वाले पेज पर देखते हैं।',
  archive: 'छिपी हुई',
  // The phrase from dueWords has to read correctly in front of में.
  deliverIn: (hours) => `${dueWords(hours)} में तैयार`,
  // Only the verb changes with number: 1 gives है, while 0 or 3 gives हैं.
  dueToday: (count) => `आज ${count} देनी ${count === 1 ? 'है' : 'हैं'}`,
};
