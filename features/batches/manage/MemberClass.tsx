/*
 * Shows one class to somebody who cannot manage it: its time, a button for the calendar, the way
 * in, the choice to say that a place stays empty, and its files. What is offered follows from the
 * current time, from whether the reader is in the batch, and from what the server sent with the
 * class.
 */
import type { BatchDetail, BatchSession } from '@/contract/batches';
import { useErrorText } from '@/core/api/useErrorText';
import { useLocale } from '@/core/locale/useLocale';
import { useStrings } from '@/core/locale/useStrings';
import { useMutation } from '@/core/writes/useMutation';
import { showAlert } from '@/device/alert';
import { Button } from '@/kit/buttons/Button';
import { ButtonRow } from '@/kit/buttons/ButtonRow';
import { Card } from '@/kit/cards/Card';
import { Note } from '@/kit/cards/Note';
import { Tag } from '@/kit/marks/Tag';
import { Screen } from '@/kit/page/Screen';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Stack } from '@/kit/page/Stack';
import { Row } from '@/kit/rows/Row';
import { SubTop } from '@/kit/top/SubTop';
import { useNow } from '@/kit/useNow';

import { sessionTime } from '../dateWords';
import type { BatchIds } from '../page/batchCalls';
import { useClassWords, useEnterClass } from '../page/NextClass';
import { isInPlace } from '../page/places';
import { saveClassToCalendar } from '../saveClassToCalendar';
import { ClassFileRows } from './files';
import { MissClass } from './MissClass';

interface MemberClassProps {
  ids: BatchIds;
  batch: BatchDetail;
  session: BatchSession;
  onBack: () => void;
}

/** One class, for who comes to it: when and where, the way in, what is handed out. */
export function MemberClass({ ids, batch, session, onBack }: MemberClassProps) {
  const strings = useStrings();
  const { batches: words, nicheB } = strings;
  const lang = useLocale();
  const explain = useErrorText();
  const now = useNow();
  const { facts } = useClassWords(batch, now)(session);
  const { enter, busy } = useEnterClass(ids.communityId, ids.batchId, nicheB.batch.joinClass);
  // Saving to the calendar is wrapped as a mutation for its pending state and its error alert;
  // nothing in the batch is read again after it.
  const calendar = useMutation({
    mutationFn: () => saveClassToCalendar(ids.communityId, ids.batchId, session.id, batch.name),
    onError: (error) => showAlert(words.addToCalendar, explain(error), [{ text: words.ok }]),
  });
  // The server can give a count without the files themselves. With fileCount 3 and an empty list,
  // 3 files are announced as locked; once the files are there this is 0 and the note goes away.
  const waitingFiles = isInPlace(batch) && session.files.length === 0 ? session.fileCount : 0;
  const isOver = Date.parse(session.endsAt) < now;
  // Does not look at the end time, so a class that runs over can still be entered for as long as
  // canJoin holds.
  const mayEnter = isInPlace(batch) && session.canJoin;
  // Just a class held by link needs a link. Without one the button stays in view but gives the
  // reason why it cannot be used.
  const hasWay = session.delivery !== 'link' || session.meetingUrl;
  // The row of buttons is dropped when it would be empty, that is, after the end with no way in.
  // After the end with canJoin still set, the calendar button goes and the join button stays.
  // Saying that one will miss the class is possible until its start, not its end. The heading for
  // files follows fileCount, so it also stands above the locked note.
  return (
    <Screen bar={<SubTop title={session.topic ?? words.classTitle} subtitle={batch.name} onBack={onBack} />}>
      <Stack style={{ paddingTop: 12 }}>
        <Card kind="list">
          <Row
            wrap
            title={sessionTime(session, strings, lang)}
            meta={isOver || session.cancelledAt ? null : facts || null}
            right={session.cancelledAt ? <Tag label={words.run.cancelled} /> : null}
          />
        </Card>
        {session.cancelledAt || (isOver && !mayEnter) ? null : (
          <ButtonRow>
            {isOver ? null : (
              <Button
                variant="secondary"
                icon="calendar"
                title={words.addToCalendar}
                loading={calendar.isPending}
                onPress={() => calendar.mutate()}
              />
            )}
            {mayEnter ? (
              <Button
                kitIcon="video"
                title={nicheB.batch.joinClass}
                loading={busy}
                whyNot={!hasWay && words.session.noLink}
                onPress={() => enter(session)}
              />
            ) : null}
          </ButtonRow>
        )}
        {session.cancelledAt || Date.parse(session.startsAt) <= now ? null : (
          <MissClass ids={ids} batch={batch} session={session} />
        )}
        {session.fileCount > 0 && isInPlace(batch) ? <SectionLabel text={nicheB.batch.files} /> : null}
        {waitingFiles > 0 ? (
          <Note kitIcon="lock" tone="meta" text={nicheB.filesLocked(waitingFiles)} />
        ) : null}
        <ClassFileRows files={session.files} />
      </Stack>
    </Screen>
  );
}
