import { useQuery } from '@tanstack/react-query';
import { useRouter } from 'expo-router';
import { type ReactNode, useState } from 'react';

import type { Course } from '@/contract/courses';
import { useStrings } from '@/core/locale/useStrings';
import { courseQuery } from '@/core/queries/courses';
import { useOpened } from '@/core/writes/useOpened';
import { ManagePage } from '@/features/studio/ManagePage';
import { ManagePageLoading } from '@/features/studio/ManagePageLoading';
import { EmptyState } from '@/kit/states/EmptyState';
import { useOpenWhileWriting } from '@/shell/frame/useOpenWhileWriting';

import { courseHref } from '../courseHref';
import type { CourseEditorProps } from './useCourseEditor';

interface EditorPageProps extends CourseEditorProps {
  /** Until the page itself is drawn. */
  title: string;
  /** For a form, which would write an old answer back: waits for the read that is under way. */
  fresh?: boolean;
  /** The whole page. */
  children: (course: Course) => ReactNode;
}

/** Draws a page of the editor once its course is there, for those who may change it. */
export function EditorPage({ communityId, courseId, title, onBack, fresh, children }: EditorPageProps) {
  const router = useRouter();
  const { courseEditor } = useStrings();
  // The saved answer may lack the last changes before a reload, and what is written next builds on it.
  const known = useQuery({ ...courseQuery(courseId), refetchOnMount: 'always' });
  const opened = useOpened(courseQuery(courseId));
  const { data, error, refetch } = fresh ? opened : known;
  const mayWrite = data?.access.level === 'creator' || data?.access.writes === true;
  const isOpen = useOpenWhileWriting(mayWrite);
  // Who has lost the right is answered as a learner is, without drafts: their page stays with what it had.
  const [written, setWritten] = useState<Course>();
  if (mayWrite && data !== written) setWritten(data);
  if (!data)
    return <ManagePageLoading title={title} communityId={communityId} error={error} onRetry={refetch} />;
  if (isOpen && written) return children(written);
  return (
    <ManagePage title={data.title} communityId={communityId} onBack={onBack}>
      <EmptyState
        kitIcon="lock"
        title={courseEditor.noRight}
        body={courseEditor.noRightBody}
        action={courseEditor.seePage}
        onAction={() => router.replace(courseHref(communityId, courseId))}
      />
    </ManagePage>
  );
}
