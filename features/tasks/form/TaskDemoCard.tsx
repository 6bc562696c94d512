/*
 * Lets a creator add or remove one example film for a task. A picked film is uploaded at once,
 * while the parent is told through onBusy that it is on its way; when it is done, its upload id
 * and name go to setDemo. The row's one line shows progress, name or watch count.
 */
import { useState } from 'react';

import { useStrings } from '@/core/locale/useStrings';
import { pickFromLibrary } from '@/device/pictures/pickMedia';
import { Button } from '@/kit/buttons/Button';
import { FormRow } from '@/kit/fields/FormRow';
import { startUpload } from '@/media/uploads/startUpload';
import { failedUploadText } from '@/media/uploads/uploadErrors';
import { useNewest } from '@/media/uploads/useNewest';

import type { TaskText } from './taskForm';

interface TaskDemoCardProps {
  demo: TaskText['demo'];
  setDemo: (demo: TaskText['demo']) => void;
  /** How many members have seen it. */
  watchedCount?: number;
  /** True while a film is on its way. */
  onBusy: (busy: boolean) => void;
}

/** The creator's example of how it is done. */
export function TaskDemoCard({ demo, setDemo, watchedCount, onBusy }: TaskDemoCardProps) {
  const {
    nicheB: { task: words },
    tasks,
  } = useStrings();
  const newest = useNewest();
  const [pct, setPct] = useState<number | null>(null);
  const [problem, setProblem] = useState<string | null>(null);

  async function add() {
    setProblem(null);
    const [film] = await pickFromLibrary({ kinds: ['video'], most: 1, namedAfter: 'demo' });
    // Closing the picker without a film ends here, before the busy flag is raised.
    if (!film) return;
    const signal = newest.begin();
    setPct(0);
    onBusy(true);
    try {
      const { done, abort } = startUpload(film, 'task_demo', (sent, total) => {
        // A total of 0 is shown as 0 instead of dividing by it; 3 of 12 bytes gives 25.
        if (!signal.aborted) setPct(total ? Math.round((sent / total) * 100) : 0);
      });
      // Ties the transfer to the signal, so aborting the signal also stops the upload.
      signal.addEventListener('abort', abort);
      const uploadId = await done;
      if (!signal.aborted) setDemo({ uploadId, name: film.name });
    } catch (failure) {
      if (!signal.aborted) setProblem(failedUploadText(failure, words.failed));
    }
    // An aborted run leaves pct and the busy flag as they are.
    if (signal.aborted) return;
    setPct(null);
    onBusy(false);
  }
  // Progress goes first, so during an upload neither the default line nor a film's name is shown.
  const line = () => {
    if (pct !== null) return words.uploading(pct);
    if (!demo) return tasks.set1127.exampleLine;
    return watchedCount === undefined ? demo.name : `${demo.name} · ${words.demoCount(watchedCount)}`;
  };
  return (
    <FormRow
      optional
      label={tasks.set1127.example}
      error={problem}
      hint={line()}
      trailing={
        <Button
          variant="mini"
          title={demo ? words.remove : tasks.set1127.addVideo}
          loading={pct !== null}
          onPress={() => (demo ? setDemo(null) : void add())}
        />
      }
    />
  );
}
