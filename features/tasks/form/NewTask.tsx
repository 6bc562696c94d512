import { useQuery } from '@tanstack/react-query';

import type { TaskKind, WorkMedium } from '@/contract/tasks';
import { useStrings } from '@/core/locale/useStrings';
import { taskQuery } from '@/core/queries/tasks';
import { ManagePage } from '@/features/studio/ManagePage';
import { ReadFailed } from '@/kit/states/ReadFailed';
import { SkeletonList } from '@/kit/states/SkeletonList';

import { TaskForm } from './TaskForm';

const KINDS: readonly TaskKind[] = ['practice', 'assignment', 'project', 'answer'];
const MEDIA: readonly WorkMedium[] = ['video', 'audio', 'file', 'image', 'link'];
const oneOf = <Key extends string>(keys: readonly Key[], text?: string) => keys.find((key) => key === text);

interface NewTaskProps {
  communityId: string;
  edit?: string;
  kind?: string;
  accepts?: string;
  /** Names a kind of new task with a title of its own. */
  as?: string;
}

/** The form of a task, as its address asks for it. */
export function NewTask({ communityId, edit, kind, accepts, as }: NewTaskProps) {
  const words = useStrings().tasks;
  const query = useQuery({
    ...taskQuery(communityId, edit ?? ''),
    enabled: Boolean(edit),
    refetchOnMount: 'always',
  });
  const named = as && (words.newAs as Record<string, string | undefined>)[as];
  const heading = edit ? words.editTitle : named || words.newTitle;
  // A colleague may have changed it since it was last read here.
  if (edit && !(query.data && query.isFetchedAfterMount))
    return (
      <ManagePage communityId={communityId} title={heading}>
        {query.error ? (
          <ReadFailed error={query.error} onRetry={query.refetch} />
        ) : (
          <SkeletonList variant="row" count={3} />
        )}
      </ManagePage>
    );
  return (
    <TaskForm
      communityId={communityId}
      heading={heading}
      existing={edit ? query.data : undefined}
      startKind={oneOf(KINDS, kind)}
      startAccepts={oneOf(MEDIA, accepts)}
      service={as === 'resume_review' || Boolean(query.data?.service)}
    />
  );
}
