/*
 * Hindi text for the check before publishing a course.
 */
import type { courseFlow as en } from '../en/courseFlow';
import type { HindiOf } from '../HindiOf';

export const courseFlow: HindiOf<typeof en> = {
  title: 'पब्लिश करने के लिए तैयार?',
  publish: 'कोर्स पब्लिश करें',
  noLessons: 'इसमें अभी कोई लेसन नहीं है। सदस्यों को दिखेगा कि पहले लेसन जल्द आ रहे हैं।',
  // Noun stays the same but the verb changes, so 1 needs its own sentence. Zero would take the
  // plural branch.
  draftsStay: (count) => (count === 1 ? '1 ड्राफ़्ट लेसन छिपा रहेगा।' : `${count} ड्राफ़्ट लेसन छिपे रहेंगे।`),
  // Empty parts and a false preview flag are dropped before joining, so no stray dots appear.
  lessonMeta: (kind, length, isPreview) => [kind, length, isPreview && 'मुफ़्त झलक'].filter(Boolean).join(' · '),
};
