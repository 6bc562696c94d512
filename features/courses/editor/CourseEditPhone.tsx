/*
 * Draws the phone workspace of one course: its summary, its modules, links to the pages below it
 * and a menu. EditorPage loads the course and decides whether the workspace may be shown at all.
 * Publishing, archiving and going back to draft share the one mutation from useCourseStatus, so
 * its pending flag serves both the publish sheet and the archive dialog. Those two are drawn last
 * and close themselves once their write has settled.
 */
import { useRouter } from 'expo-router';
import { useState } from 'react';

import type { Course } from '@/contract/courses';
import { useStrings } from '@/core/locale/useStrings';
import { showAlert } from '@/device/alert';
import { ManagePage } from '@/features/studio/ManagePage';
import { ActionBar } from '@/kit/buttons/ActionBar';
import { Button } from '@/kit/buttons/Button';
import { MoreButton } from '@/kit/buttons/MoreButton';
import { Card } from '@/kit/cards/Card';
import { KitTile } from '@/kit/cards/KitTile';
import { Note } from '@/kit/cards/Note';
import { showToast } from '@/kit/dialogs/showToast';
import type { KitIconName } from '@/kit/icons/kitIcons';
import { Stack } from '@/kit/page/Stack';
import { Row } from '@/kit/rows/Row';
import type { SheetListItem } from '@/kit/sheet/SheetList';

import { courseHref } from '../courseHref';
import { ArchiveCourseDialog } from './ArchiveCourseDialog';
import { CourseModules } from './CourseModules';
import { CourseSummary } from './CourseSummary';
import { EditorPage } from './EditorPage';
import { PublishStep } from './PublishStep';
import type { CourseEditorProps } from './useCourseEditor';
import { useCourseStatus } from './useCourseStatus';

/**
 * Workspace is mounted from the render function, so it starts with a loaded course and needs no
 * loading or missing state of its own.
 */
export const CourseEditPhone = (props: CourseEditorProps) => (
  <EditorPage {...props} title={useStrings().courseEditor.course}>
    {(course) => <Workspace {...props} course={course} />}
  </EditorPage>
);

function Workspace({ communityId, course, onBack }: CourseEditorProps & { course: Course }) {
  const router = useRouter();
  const { authoring, common, courseEditor: words, forms } = useStrings();
  const status = useCourseStatus(communityId, course);
  // One value for both questions, so the publish sheet and the archive dialog cannot be open
  // together; null means neither is.
  const [asks, setAsks] = useState<'publish' | 'archive' | null>(null);
  const close = () => setAsks(null);
  // Returns a handler instead of navigating at once, which is why it is called where onPress is
  // set. open() leads to the course's own page, open('/settings') to the page below it.
  const open = (below?: string) => () => router.push(courseHref(communityId, course.id, below));
  const isOut = course.status === 'published';

  // This question is put in an alert and does not touch asks. The write starts only from the
  // destructive button, so cancelling leaves the course as it is.
  const askToDraft = () =>
    showAlert(words.toDraft, words.toDraftBody, [
      { text: common.cancel, style: 'cancel' },
      { text: words.toDraft, style: 'destructive', onPress: () => status.mutate('draft') },
    ]);
  const archive = () =>
    status.mutate('archived', {
      // The toast is tied to success, while the dialog closes on either outcome.
      onSuccess: () => showToast(words.archived, { icon: 'archive' }),
      onSettled: close,
    });
  // The entries follow the status: a published course gets all three, a draft gets its page and
  // archiving, an archived one just its page.
  const menu: SheetListItem[] = [{ key: 'page', icon: 'eye', label: words.seePage, onPress: open() }];
  if (isOut) menu.push({ key: 'draft', icon: 'edit', label: words.toDraft, onPress: askToDraft });
  if (course.status !== 'archived')
    menu.push({
      key: 'archive',
      icon: 'archive',
      label: authoring.archive,
      danger: true,
      onPress: () => setAsks('archive'),
    });

  const tool = (icon: KitIconName, title: string, meta: string, below: string) => (
    <Row chevron leading={<KitTile icon={icon} />} title={title} meta={meta} onPress={open(below)} />
  );
  const bar = (
    <ActionBar>
      <Button title={forms.publish} onPress={() => setAsks('publish')} />
    </ActionBar>
  );
  // The publish bar goes away once the course is published. An archived course still has it, so it
  // can be published from here.
  return (
    <ManagePage
      title={words.course}
      communityId={communityId}
      onBack={onBack}
      right={<MoreButton items={menu} />}
      footer={isOut ? null : bar}
    >
      <Stack>
        <CourseSummary communityId={communityId} course={course} onPress={open()} />
        {course.status === 'archived' ? (
          <Note kitIcon="archive" tone="gold" text={words.archivedNote} />
        ) : null}
      </Stack>
      <CourseModules communityId={communityId} course={course} />
      <Card kind="list" divided style={{ marginTop: 24 }}>
        {tool('sliders', words.settings, words.settingsLine, '/settings')}
        {tool('users', words.studentsRow, words.students(course.enrolled), '/students')}
        {tool(
          'groups',
          authoring.communities,
          course.communities.map(({ name }) => name).join(', '),
          '/show-in',
        )}
      </Card>
      {asks === 'publish' ? (
        <PublishStep
          course={course}
          busy={status.isPending}
          onPublish={() => status.mutate('published', { onSettled: close })}
          onClose={close}
        />
      ) : null}
      {asks === 'archive' ? (
        <ArchiveCourseDialog
          title={course.title}
          students={course.enrolled}
          busy={status.isPending}
          onArchive={archive}
          onKeep={close}
        />
      ) : null}
    </ManagePage>
  );
}
