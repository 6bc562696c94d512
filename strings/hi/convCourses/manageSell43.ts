/*
 * Hindi wording for a course's student list, with its totals and progress filters.
 */
import type { manageSell43 as en } from '../../en/convCourses/manageSell43';
import type { HindiOf } from '../../HindiOf';

/**
 * statFinished and chipFinished read the same, so a total and its filter match; change them
 * together.
 */
export const manageSell43: HindiOf<typeof en> = {
  titleStudents: 'छात्र',
  labelDownload: 'लिस्ट डाउनलोड करें',
  statStudents: 'छात्र',
  statFinished: 'पूरा किया',
  statAverage: 'औसत प्रगति',
  chipAll: 'सभी',
  chipLearning: 'सीख रहे हैं',
  chipFinished: 'पूरा किया',
  chipNotStarted: 'शुरू नहीं किया',
  noteWatchedAt: 'इन्होंने कम से कम एक लेसन खोला है। कोई रुक गया हो, तो “याद दिलाएँ” से उनकी चैट खुलती है।',
};
