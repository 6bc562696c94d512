/*
 * Turns the loose text of an address into the typed props of TaskForm. When a task is to be edited
 * it is fetched first, and the form is mounted once the data is there, because the form copies it
 * into its state a single time.
 */
import type { TaskKind, WorkMedium } from '@/contract/tasks';
import { useStrings } from '@/core/locale/useStrings';
import { taskQuery } from '@/core/queries/tasks';
import { useOpened } from '@/core/writes/useOpened';
import { ManagePageLoading } from '@/features/studio/ManagePageLoading';

import { TaskForm } from './TaskForm';

const KINDS: readonly TaskKind[] = ['practice', 'assignment', 'project', 'answer'];
const MEDIA: readonly WorkMedium[] = ['video', 'audio', 'file', 'image', 'link'];
/**
 * Gives back the matching key, or undefined for a missing or unknown text, so an address with
 * kind=quiz starts the form without a kind.
 */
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
  const opened = useOpened({ ...taskQuery(communityId, edit ?? ''), enabled: Boolean(edit) });
  const named = as && (words.newAs as Record<string, string | undefined>)[as];
  // Editing has its own title whatever `as` says; an unknown `as` falls back to the usual title.
  const heading = edit ? words.editTitle : named || words.newTitle;
  if (edit && !opened.data)
    return (
      <ManagePageLoading
        communityId={communityId}
        title={heading}
        error={opened.error}
        onRetry={opened.refetch}
      />
    );
  return (
    <TaskForm
      communityId={communityId}
      heading={heading}
      existing={edit ? opened.data : undefined}
      startKind={oneOf(KINDS, kind)}
      startAccepts={oneOf(MEDIA, accepts)}
      service={as === 'resume_review' || Boolean(opened.data?.service)}
    />
  );
}
