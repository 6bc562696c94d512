import type { AttendanceMark, AttendanceSheet } from '@/contract/batches';

/** What is known of one class: the marks, those that came by themselves, and who said they would miss it. */
export function attendanceOf(sheet: AttendanceSheet, sessionId: string) {
  const at = sheet.sessions.findIndex(({ id }) => id === sessionId);
  const marked = new Map<string, NonNullable<AttendanceMark>>();
  const auto = new Set<string>();
  const told = new Map<string, string | null>();
  if (at >= 0)
    for (const { placeId, marks, sources, reasons } of sheet.rows) {
      const mark = marks[at];
      const source = sources[at];
      const reason = reasons[at] ?? null;
      if (mark) marked.set(placeId, mark);
      if (source === 'link_open' || source === 'live_join') auto.add(placeId);
      if (source === 'member' || reason !== null) told.set(placeId, reason || null);
    }
  return { marked, auto, told };
}

const ORDER = ['present', 'absent', 'late', 'excused'] as const;

/** The mark after a tap. */
export const nextMark = (mark: AttendanceMark | undefined) =>
  ORDER[mark ? (ORDER.indexOf(mark) + 1) % ORDER.length : 0]!;
