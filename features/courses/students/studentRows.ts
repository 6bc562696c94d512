import type { CourseStudent } from '@/contract/courseStudents';
import { platformTime } from '@/core/clock/platformTime';
import { dotted } from '@/core/format/dotted';
import { shortDate } from '@/core/format/shortDate';
import { publicAssetUrl } from '@/media/publicAssetUrl';
import type { Strings } from '@/strings/Strings';

import type { ManageSell43Item as StudentItem } from './ManageSell43';

export type StudentStatus = 'new' | 'learning' | 'finished';

export interface StudentRow extends StudentItem {
  student: CourseStudent;
}

type Texts = Pick<Strings, 'nicheB'>;

const NUDGE_AFTER_DAYS = 7;
const TONES = ['violet', 'teal', 'orange', 'pink'] as const;

const hasDoneAll = ({ progressPercent }: CourseStudent) => progressPercent >= 100;

export function statusOf(student: CourseStudent): StudentStatus {
  // Whoever has the certificate has finished, also when a lesson was added since.
  if (hasDoneAll(student) || student.certificateCode) return 'finished';
  return student.completedLessons > 0 || student.lastActiveAt ? 'learning' : 'new';
}

export const studentName = ({ displayName, alias, accountId }: CourseStudent) =>
  displayName || alias || accountId.slice(0, 8);

const daysSince = (time: string, now: number) => Math.floor((now - Date.parse(time)) / 86_400_000);

function whenWords(time: string, strings: Texts, now: number) {
  const words = strings.nicheB.courseManage;
  const days = daysSince(time, now);
  if (days <= 0) return strings.nicheB.course.today;
  if (days < 7) return words.daysAgo(days);
  return days < 60 ? words.weeksAgo(Math.round(days / 7)) : shortDate(time);
}

function metaOf(student: CourseStudent, total: number, strings: Texts, now: number) {
  const words = strings.nicheB.courseManage;
  const status = statusOf(student);
  const last = student.lastActiveAt ?? student.enrolledAt;
  if (hasDoneAll(student)) return words.allOf(total, shortDate(last));
  if (status === 'new') return words.boughtNotOpened(shortDate(student.enrolledAt));
  return words.lessonOf(Math.min(student.completedLessons + 1, total), total, whenWords(last, strings, now));
}

interface Seen {
  now?: number;
  /** The course's students, also those whom a filter hides. */
  all?: CourseStudent[];
  /** May write to members. */
  mayWrite?: boolean;
}

/** `total` is the number of the course's lessons. */
export function studentRows(
  students: CourseStudent[],
  total: number,
  strings: Texts,
  { now = platformTime(), all = students, mayWrite = true }: Seen = {},
) {
  const words = strings.nicheB.courseManage;
  const names = Map.groupBy(all, studentName);
  const withoutPhoto = students.filter(({ avatarKey }) => !avatarKey);
  return students.map((student): StudentRow => {
    const { accountId, avatarKey, lastActiveAt, membershipId, progressPercent, rating } = student;
    const name = studentName(student);
    const status = statusOf(student);
    const isQuiet = !!lastActiveAt && daysSince(lastActiveAt, now) >= NUDGE_AFTER_DAYS;
    const mayNudge = mayWrite && !!membershipId && (status === 'new' || (status === 'learning' && isQuiet));
    const end =
      status === 'finished'
        ? { k: 'tag-green', text: words.finished }
        : { k: 'm', text: `${progressPercent}%` };
    return {
      student,
      key: accountId,
      text: name,
      // A press on the row gives the money back: two of one name begin with the day on which they came.
      meta: dotted(
        names.get(name)!.length > 1 && status !== 'new' && words.joined(shortDate(student.enrolledAt)),
        metaOf(student, total, strings, now),
      ),
      note: rating === null ? undefined : words.ratedLine(rating, student.ratingNote),
      bar: status === 'learning' ? progressPercent / 100 : undefined,
      lead: avatarKey
        ? { k: 'photo', name, uri: publicAssetUrl(avatarKey) }
        : {
            k: 'tile',
            letters: Array.from(name)[0]?.toUpperCase(),
            tone: TONES[withoutPhoto.indexOf(student) % TONES.length],
          },
      action: mayNudge ? { label: words.nudge } : undefined,
      ends: mayNudge ? [] : [end],
      still: !student.orderId,
    };
  });
}
