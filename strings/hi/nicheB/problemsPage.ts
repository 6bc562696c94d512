import type { problemsPage as en } from '../../en/nicheB/problemsPage';
import type { HindiOf } from '../../HindiOf';

export const problemsPage: HindiOf<typeof en> = {
  title: 'अभ्यास के सवाल',
  week: (week) => `हफ़्ता ${week}`,
  solved: (solved, of) => `${of} में से ${solved} हल`,
  levels: { easy: 'आसान', medium: 'मध्यम', hard: 'मुश्किल' },
  none: 'इस हफ़्ते कुछ हल नहीं करना',
  noneBody: 'सवाल दिए जाने पर यहाँ दिखेंगे।',
  open: 'खोलें',
  add: 'सवाल जोड़ें',
  save: 'जोड़ें',
  problem: 'सवाल',
  level: 'कितना मुश्किल है',
  link: 'इसका लिंक',
  weekField: 'हफ़्ता',
};
