import type { hubV7A as en } from '../../en/offers/hubV7A';
import type { HindiOf } from '../../HindiOf';

export const hubV7A: HindiOf<typeof en> = {
  checkin: 'चेक-इन',
  day: (day) => `दिन ${day}`,
  youOf: (done, of) => `आप: ${of} में से ${done}`,
  streak: (days) => `लगातार ${days} दिन`,
  seatsLeft: (left, of) => `${of} में से ${left} ${left === 1 ? 'सीट' : 'सीटें'} बाकी`,
  ingredients: 'सामग्री',
  more: (count) => `+${count} और`,
  closes: (when) => `${when} तक`,
  continueTest: 'जारी रखें',
  seeResult: 'नतीजा देखें',
  answerNow: 'जवाब दें',
  startTest: 'टेस्ट शुरू करें',
  dailyQuiz: 'आज का क्विज़',
  mockTest: 'मॉक टेस्ट',
  testNo: (position) => `टेस्ट ${position}`,
  nQuestions: (count) => `${count} सवाल`,
  questions: 'सवाल',
  minutesWord: 'मिनट',
  marks: 'अंक',
  answered: (count) => `${count} ने जवाब दिया`,
  taken: (count) => `${count} ने दिया`,
};
