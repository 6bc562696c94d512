import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';

import type { Course } from '@/contract/courses';
import type { CourseStudent } from '@/contract/courseStudents';
import { useErrorText } from '@/core/api/useErrorText';
import { typedKey } from '@/core/cache/typedKey';
import { rupees } from '@/core/format/rupees';
import { useStrings } from '@/core/locale/useStrings';
import { useMutation } from '@/core/writes/useMutation';
import { refundOrder } from '@/features/selling/refundOrder';
import { Button } from '@/kit/buttons/Button';
import { ModalDialog } from '@/kit/dialogs/ModalDialog';
import { showToast } from '@/kit/dialogs/showToast';
import { TextField } from '@/kit/fields/TextField';

import { refreshCourse } from '../editor/useCourseEditor';
import { studentName } from './studentRows';

interface RefundStudentDialogProps {
  /** Where the list is shown. The order belongs to the community that runs the course. */
  communityId: string;
  course: Course;
  student: CourseStudent;
  orderId: string;
  onClose: () => void;
}

export function RefundStudentDialog({
  communityId,
  course,
  student,
  orderId,
  onClose,
}: RefundStudentDialogProps) {
  const client = useQueryClient();
  const { courseStudentsPage: words, nicheB, common } = useStrings();
  const explain = useErrorText();
  const [reason, setReason] = useState('');
  const isFree = student.refundablePaise === 0;
  const refund = useMutation({
    mutationFn: () =>
      refundOrder({
        communityId: course.communityId,
        orderId,
        leftPaise: student.refundablePaise,
        reason: reason.trim(),
      }),
    onError: () => void refreshCourse(client, communityId, course.id),
    onSuccess() {
      onClose();
      const said = isFree ? words.takenOut : nicheB.courseManage.refunded;
      showToast(said(student.displayName || student.alias || ''), { icon: 'check', tone: 'done' });
      void refreshCourse(client, communityId, course.id);
      void client.invalidateQueries({ queryKey: typedKey('communities', course.communityId, 'orders') });
    },
  });
  const amount = rupees(student.refundablePaise);
  const close = () => refund.isPending || onClose();
  return (
    <ModalDialog
      open
      onClose={close}
      title={(isFree ? words.takeOutTitle : words.refundTitle)(studentName(student))}
      body={isFree ? words.takeOutBody : words.refundBody(amount)}
    >
      <TextField
        label={words.reason}
        value={reason}
        onChangeText={setReason}
        maxLength={500}
        error={refund.error && explain(refund.error)}
      />
      <Button
        variant="danger"
        title={isFree ? words.takeOut : words.refund(amount)}
        whyNot={!reason.trim() && words.reasonNeeded}
        loading={refund.isPending}
        onPress={() => refund.mutate()}
      />
      <Button variant="quiet" title={common.cancel} disabled={refund.isPending} onPress={close} />
    </ModalDialog>
  );
}
