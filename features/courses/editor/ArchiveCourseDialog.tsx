/*
 * Asks for confirmation before a course is archived, showing its title and student count. It keeps
 * no state: dismissing the dialog and pressing the quiet button both call onKeep, and busy shows
 * the archive button as loading while the caller's write runs.
 */
import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { ModalDialog } from '@/kit/dialogs/ModalDialog';

interface ArchiveCourseDialogProps {
  title: string;
  students: number;
  busy: boolean;
  onArchive: () => void;
  onKeep: () => void;
}

export function ArchiveCourseDialog({ title, students, busy, onArchive, onKeep }: ArchiveCourseDialogProps) {
  const { authoring, nicheB } = useStrings();
  const { archiveTitle, archiveBody, keepIt } = nicheB.courseManage;
  return (
    <ModalDialog open onClose={onKeep} title={archiveTitle(title)} body={archiveBody(students)}>
      <Button variant="danger" title={authoring.archive} loading={busy} onPress={onArchive} />
      <Button variant="quiet" title={keepIt} onPress={onKeep} />
    </ModalDialog>
  );
}
