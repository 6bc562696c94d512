import type * as en from '../../en/nicheB/today';
import type { HindiOf } from '../../HindiOf';

export const today: HindiOf<typeof en.today> = {
  scrimKick: (when) => `अगला स्क्रिम · ${when}`,
  scrimLine: (clock) => `रूम ${clock} पर खुलेगा`,
  squadsIn: (count, most) => (most > 0 ? `${most} में से ${count} स्क्वॉड शामिल` : `${count} स्क्वॉड शामिल`),
  seeDetails: 'जानकारी देखें',
  registerSquad: 'स्क्वॉड रजिस्टर करें',
  workshopKick: (when) => `अगली वर्कशॉप · ${when}`,
  seatsTaken: (taken, seats) => `${seats} में से ${taken} ${taken === 1 ? 'सीट भरी' : 'सीटें भरीं'}`,
  seeWorkshop: 'वर्कशॉप देखें',
  addToCalendar: 'कैलेंडर में जोड़ें',
  mastermindKick: 'मास्टरमाइंड ग्रुप',
  howItWorks: 'यह कैसे चलता है',
  applyNow: 'आवेदन करें',
  cohortKick: (batch, week, of) => `हफ़्ता ${week}/${of} · ${batch}`,
  liveClass: (when) => `लाइव क्लास ${when}`,
  openWeek: 'यह हफ़्ता खोलें',
  courseKick: 'आपका कोर्स',
  lessonOf: (lesson, count) => `लेसन ${lesson}/${count}`,
  continueLesson: (lesson) => `लेसन ${lesson} से आगे बढ़ें`,
  seeCourse: 'कोर्स देखें',
  amRoutine: 'सुबह का रूटीन',
  pmRoutine: 'शाम का रूटीन',
  startRoutine: 'रूटीन शुरू करें',
  continueRoutine: 'रूटीन जारी रखें',
  switchToAm: 'सुबह के स्टेप',
  switchToPm: 'शाम के स्टेप',
  dayOf: (day, days) => `दिन ${day}/${days}`,
  wordKick: 'आज का शब्द',
  activityKick: 'आज की एक्टिविटी',
  forChild: (age, underOne) => (underOne ? 'आज, आपके शिशु के लिए' : `आज के लिए · उम्र ${age}`),
  seeHow: 'तरीका देखें',
  changeAge: 'उम्र बदलें',
};

export const problems: HindiOf<typeof en.problems> = {
  beforeClass: (when, count) => `लाइव क्लास ${when} · इस हफ़्ते ${count} सवाल`,
  mini: (solved, count) => `सवाल: ${count} में से ${solved}`,
};
