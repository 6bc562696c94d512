import type { AttendanceMark } from '@/contract/batches';

/** An excused class counts neither for nor against anybody: the teacher reads the same. */
export function attendedOf(marks: readonly AttendanceMark[]) {
  const counted = marks.filter((mark) => mark !== null && mark !== 'excused');
  return { came: counted.filter((mark) => mark !== 'absent').length, counted: counted.length };
}
