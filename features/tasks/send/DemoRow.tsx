/*
 * Lets a member play the creator's example and records on the server that it was opened. `DemoRow`
 * shows either a row or a large video, and both lead to the same `open`, which shows the dialog
 * and sends the mark. Once the mark is stored, the tasks of the community are read anew, so
 * `demo.watched` reaches the row through its `task`. Without an example nothing is drawn.
 */
import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';

import type { Task } from '@/contract/tasks';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { useStrings } from '@/core/locale/useStrings';
import { tasksKey } from '@/core/queries/tasks';
import { useMutation } from '@/core/writes/useMutation';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { KitTile } from '@/kit/cards/KitTile';
import { Dialog } from '@/kit/dialogs/Dialog';
import { Row } from '@/kit/rows/Row';
import { AssetVideo } from '@/media/show/AssetVideo';

import { lengthWords } from './takeClock';

/**
 * Exported apart from the row, so another view of the example can send the same mark.
 */
export function useMarkDemoWatched(communityId: string, task: Task) {
  const client = useQueryClient();
  return useMutation({
    mutationFn: () =>
      answerOf(
        api.PUT('/v1/communities/{communityId}/tasks/{taskId}/demo/watched', {
          params: { path: { communityId, taskId: task.id } },
        }),
      ),
    // The key covers the community's tasks, not just this one, so lists that show the mark are
    // refreshed too.
    onSuccess: () => client.invalidateQueries({ queryKey: tasksKey(communityId) }),
    // The example was seen all the same.
    onError: () => undefined,
  });
}

interface DemoDialogProps {
  task: Task;
  title: string;
  onClose: () => void;
}

export function DemoDialog({ task: { demo }, title, onClose }: DemoDialogProps) {
  const { common } = useStrings();
  if (!demo) return null;
  // The length is turned from milliseconds into seconds: 90500 becomes 90.5. A missing length or 0
  // gives null.
  return (
    <Dialog title={title}>
      <AssetVideo assetId={demo.uploadId} durationSeconds={demo.durationMs ? demo.durationMs / 1000 : null} />
      <Button variant="quiet" title={common.done} onPress={onClose} />
    </Dialog>
  );
}

interface DemoRowProps {
  communityId: string;
  task: Task;
  /** Shows its first picture instead of a row. */
  large?: boolean;
}

/** The creator's example, which the member is known to have seen once it was opened. */
export function DemoRow({ communityId, task, large = false }: DemoRowProps) {
  const { tasks } = useStrings();
  const [isOpen, setOpen] = useState(false);
  const watched = useMarkDemoWatched(communityId, task);
  const { demo } = task;
  // This return stands after the hooks, since React needs them called in the same order at each
  // render.
  if (!demo) return null;
  // The dialog opens without waiting for the server. The mark goes out on opening, not at the end
  // of the video, and is left out when `watched` is already true.
  const open = () => {
    setOpen(true);
    if (!demo.watched) watched.mutate();
  };
  // An empty result becomes null below, so the row gets no meta text.
  const length = lengthWords(demo.durationMs);
  return (
    <>
      {large ? (
        <AssetVideo
          assetId={demo.uploadId}
          durationSeconds={demo.durationMs ? demo.durationMs / 1000 : null}
          onOpen={open}
        />
      ) : (
        <Card kind="list">
          <Row
            chevron
            leading={<KitTile icon="play" tone="pink" />}
            title={tasks.set1127.example}
            meta={length || null}
            onPress={open}
          />
        </Card>
      )}
      {isOpen ? (
        <DemoDialog task={task} title={tasks.set1127.example} onClose={() => setOpen(false)} />
      ) : null}
    </>
  );
}
