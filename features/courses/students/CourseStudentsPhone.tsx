import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';

import { useErrorText } from '@/core/api/useErrorText';
import { useDay } from '@/core/clock/useTimely';
import { useMay } from '@/core/communities/useMay';
import { useStrings } from '@/core/locale/useStrings';
import { showAlert } from '@/device/alert';
import { useMessageMember } from '@/features/inbox/tools/useMessageMember';
import { Button } from '@/kit/buttons/Button';
import { EmptyState } from '@/kit/states/EmptyState';

import { type CourseEditorProps, useCourseEditor } from '../editor/useCourseEditor';
import { CourseWaits } from '../frame/CourseWaits';
import { courseStudentsQuery } from './courseStudents';
import { ManageSell43 as StudentList } from './ManageSell43';
import { RefundStudentDialog } from './RefundStudentDialog';
import { statusOf, type StudentRow, studentRows, type StudentStatus } from './studentRows';

/** In the order of the chips. */
const FILTERS = [null, 'learning', 'finished', 'new'] satisfies (StudentStatus | null)[];
const AT_ONCE = 40;

export function CourseStudentsPhone({ communityId, courseId, onBack }: CourseEditorProps) {
  const { courseStudentsPage: words, convCourses, nicheB, common } = useStrings();
  const explain = useErrorText();
  const { course } = useCourseEditor(communityId, courseId);
  const read = useQuery(courseStudentsQuery(communityId, courseId));
  const message = useMessageMember(communityId);
  const mayWrite = useMay(communityId)('inbox.manage');
  const now = useDay();
  const [chip, setChip] = useState(0);
  const [limit, setLimit] = useState(AT_ONCE);
  const [refundedId, setRefundedId] = useState<string | null>(null);
  const students = read.data;
  if (!students || !course.data)
    return (
      <CourseWaits
        title={convCourses.manageSell43.titleStudents}
        read={students ? course : read}
        onBack={onBack}
      />
    );

  const lists = FILTERS.map((status) =>
    students.filter((student) => !status || statusOf(student) === status),
  );
  const counts = lists.map(({ length }) => length);
  const shown = lists[chip] ?? [];
  const percents = students.reduce((sum, { progressPercent }) => sum + progressPercent, 0);
  const refunded = students.find(({ accountId }) => accountId === refundedId);

  function nudge({ student: { membershipId } }: StudentRow) {
    if (!membershipId || message.isPending) return;
    message.mutate(membershipId, {
      onError: (error) => showAlert(nicheB.courseManage.nudge, explain(error), [{ text: common.done }]),
    });
  }
  return (
    <>
      <StudentList
        sub={course.data.title}
        onBack={onBack}
        studentsValue={String(students.length)}
        finishedValue={String(counts[FILTERS.indexOf('finished')])}
        averageValue={students.length > 0 ? `${Math.round(percents / students.length)}%` : '–'}
        chip={chip}
        chipCounts={counts}
        onChip={setChip}
        rows1={studentRows(
          shown.slice(0, limit),
          course.data.lessonCount,
          { nicheB },
          { now, all: students, mayWrite },
        )}
        onOpen={({ student }) => setRefundedId(student.accountId)}
        onAction={nudge}
      >
        {students.length === 0 ? (
          <EmptyState kitIcon="users" title={words.none} body={words.noneBody} />
        ) : null}
        {students.length > 0 && shown.length === 0 ? (
          <EmptyState tight kitIcon="users" title={words.noneOfKind} />
        ) : null}
        {shown.length > limit ? (
          <Button variant="quiet" title={words.more} onPress={() => setLimit(limit + AT_ONCE)} />
        ) : null}
      </StudentList>
      {refunded?.orderId ? (
        <RefundStudentDialog
          communityId={communityId}
          course={course.data}
          student={refunded}
          orderId={refunded.orderId}
          onClose={() => setRefundedId(null)}
        />
      ) : null}
    </>
  );
}
