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

/** The creator's example, which the member is known to have seen once it was opened. */
export function DemoRow({ communityId, task }: { communityId: string; task: Task }) {
  const client = useQueryClient();
  const { common, nicheB } = useStrings();
  const [isOpen, setOpen] = useState(false);
  const { demo } = task;
  const watched = useMutation({
    mutationFn: () =>
      answerOf(
        api.PUT('/v1/communities/{communityId}/tasks/{taskId}/demo/watched', {
          params: { path: { communityId, taskId: task.id } },
        }),
      ),
    onSuccess: () => client.invalidateQueries({ queryKey: tasksKey(communityId) }),
    // The example was seen all the same.
    onError: () => undefined,
  });
  if (!demo) return null;
  const open = () => {
    setOpen(true);
    if (!demo.watched) watched.mutate();
  };
  return (
    <>
      <Card kind="list">
        <Row
          chevron
          leading={<KitTile icon="play" tone="pink" />}
          title={nicheB.task.example}
          meta={lengthWords(demo.durationMs) || null}
          onPress={open}
        />
      </Card>
      {isOpen ? (
        <Dialog title={nicheB.task.example}>
          <AssetVideo
            assetId={demo.uploadId}
            durationSeconds={demo.durationMs ? demo.durationMs / 1000 : null}
          />
          <Button variant="quiet" title={common.done} onPress={() => setOpen(false)} />
        </Dialog>
      ) : null}
    </>
  );
}
