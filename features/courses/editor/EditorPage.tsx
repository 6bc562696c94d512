import { useRouter } from 'expo-router';
import { type ReactNode, useState } from 'react';

import type { Course } from '@/contract/courses';
import { useStrings } from '@/core/locale/useStrings';
import { ManagePage } from '@/features/studio/ManagePage';
import { ManagePageLoading } from '@/features/studio/ManagePageLoading';
import { EmptyState } from '@/kit/states/EmptyState';

import { courseHref } from '../courseHref';
import { type CourseEditorProps, useCourseEditor } from './useCourseEditor';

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
  const editor = useCourseEditor(communityId, courseId, { refetchOnMount: 'always' });
  const { data, error, isFetching, refetch } = editor.course;
  const [waits, setWaits] = useState(fresh);
  if (waits && data && !isFetching) setWaits(false);
  if (!data || waits)
    return <ManagePageLoading title={title} communityId={communityId} error={error} onRetry={refetch} />;
  if (data.access.level === 'creator') return children(data);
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
