/*
 * Shows a page for sending a video, with the example above and the earlier tries passed to the
 * same frame. `useSendWork` holds the clip, its upload, the note and the submit, and the page
 * draws itself from that: before a clip is picked the bar offers library and camera, afterwards it
 * offers sending. A member who wants to send something else is taken to the plain sending page
 * instead.
 */
import { useState } from 'react';

import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { ButtonRow } from '@/kit/buttons/ButtonRow';
import { Card } from '@/kit/cards/Card';
import { KitTile } from '@/kit/cards/KitTile';
import { Note } from '@/kit/cards/Note';
import { showToast } from '@/kit/dialogs/showToast';
import { FormCard } from '@/kit/fields/FormCard';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Stack } from '@/kit/page/Stack';
import { Row } from '@/kit/rows/Row';

import { takesWork } from '@/core/format/taskRules';
import { DemoRow } from './DemoRow';
import { Filming, NoteRow, UploadAgain, usePageWords } from './pieces';
import { TaskFrame } from './TaskFrame';
import { type SendPageProps, TaskSendPhone } from './TaskSendPhone';
import { Tries } from './Tries';
import { useSendWork } from './useSendWork';

/** A dance to learn: watch it, film yourself, send the clip. */
export function DanceTaskPhone(props: SendPageProps) {
  // Nothing here sets this back to false, so the plain page stays until this component is
  // unmounted. The swap also unmounts `FilmPage` and drops its local state, which is why the
  // button for it is offered only before a clip is picked.
  const [plain, setPlain] = useState(false);
  return plain ? <TaskSendPhone {...props} /> : <FilmPage {...props} onOtherWay={() => setPlain(true)} />;
}

/**
 * `onSent` and `onOtherWay` are taken out first, so that `page` can be spread into `TaskFrame`
 * without them.
 */
function FilmPage({ onSent, onOtherWay, ...page }: SendPageProps & { onOtherWay: () => void }) {
  const { communityId, task } = page;
  const {
    tasks,
    nicheB: { task: words },
  } = useStrings();
  const { creatorFirst } = usePageWords(communityId);
  const work = useSendWork(communityId, task);
  const { picked, uploading, pct } = work;
  // Built before the check below, so a task that takes no work still shows its example and tries,
  // only without a bar or fields.
  const frame = {
    ...page,
    demo: task.demo ? (
      <Stack>
        <SectionLabel text={words.watchFirst} />
        <DemoRow large communityId={communityId} task={task} />
      </Stack>
    ) : undefined,
    tries: <Tries communityId={communityId} task={task} />,
  };
  if (!takesWork(task)) return <TaskFrame {...frame} />;
  // The body is put together at the press, so it holds the note as it stands then. A failure shows
  // a toast and leaves the clip and note in place for another press.
  const send = () =>
    work.submit.mutate(work.body(), {
      onError: (error) => showToast(error, { tone: 'failed' }),
      onSuccess: onSent,
    });
  // While uploading, the title shows the percentage, with 0 until one is known. `canSend` decides
  // whether a press is possible at all.
  const bar = picked ? (
    <Button
      send
      title={uploading ? tasks.uploading(pct ?? 0) : words.sendTo(creatorFirst)}
      loading={work.submit.isPending}
      disabled={!work.canSend}
      onPress={send}
    />
  ) : (
    <ButtonRow>
      <Button variant="secondary" title={words.pickVideo} onPress={() => void work.library('video')} />
      <Button kitIcon="video" title={words.film} onPress={() => work.record()} />
    </ButtonRow>
  );
  // The other way needs a task that accepts more than one kind of work.
  return (
    <TaskFrame {...frame} bar={bar}>
      {picked ? (
        <Card kind="list">
          <Row
            leading={<KitTile icon="video" tone="violet" />}
            title={picked.name}
            meta={uploading ? tasks.uploading(pct ?? 0) : tasks.media[picked.medium]}
            right={<Button variant="mini" title={words.remove} onPress={work.clear} />}
          />
        </Card>
      ) : null}
      {picked ? (
        <FormCard>
          <NoteRow note={work.note} setNote={work.setNote} />
        </FormCard>
      ) : null}
      {work.problem ? <Note kitIcon="alert" tone="red" text={work.problem} /> : null}
      <UploadAgain work={work} />
      {task.accepts.length > 1 && !picked ? (
        <Button variant="quiet" title={words.otherWay} onPress={onOtherWay} />
      ) : null}
      <Filming work={work} />
    </TaskFrame>
  );
}
