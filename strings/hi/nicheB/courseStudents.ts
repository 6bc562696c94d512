import type { courseStudents as en } from '../../en/nicheB/courseStudents';
import type { HindiOf } from '../../HindiOf';

export const courseStudents: HindiOf<typeof en> = {
  allOf: (total, date) => `${total} में से ${total} लेसन · ${date}`,
  joined: (date) => `${date} को जुड़े`,
  boughtNotOpened: (date) => `${date} को जुड़े · अभी खोला नहीं`,
  lessonOf: (current, total, when) => `लेसन ${current} / ${total} · ${when}`,
  daysAgo: (days) => (days === 1 ? 'कल' : `${days} दिन पहले`),
  weeksAgo: (weeks) => `${weeks} हफ़्ते पहले`,
  ratedLine: (stars, note) => `★ ${stars}${note ? ` · “${note}”` : ''}`,
  finished: 'पूरा किया',
  nudge: 'याद दिलाएँ',
  refunded: (name) => (name ? `${name} को पैसे लौटा दिए` : 'पैसे लौटा दिए'),
};
