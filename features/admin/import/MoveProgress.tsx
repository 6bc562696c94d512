/*
 * Shows how a running move is getting on, and lists the moves that are over. MoveProgress turns
 * the raw counts and reminder dates of a move into the ring, the texts and the steps that the
 * ManageMem14 pieces draw, and offers the ways to the link and to the list of paid people.
 * PastMoves maps finished moves to rows of the same family. Both work from their props alone and
 * keep no state.
 */
import type { MemberImport } from '@/contract/administration';
import { shortDate } from '@/core/format/shortDate';
import { useStrings } from '@/core/locale/useStrings';
import { Card } from '@/kit/cards/Card';
import { KitTile } from '@/kit/cards/KitTile';
import { Stack } from '@/kit/page/Stack';
import { Row } from '@/kit/rows/Row';
import type { StepItem } from '@/kit/rows/StepLine';

import {
  ManageMem14Card as JoinedSoFar,
  ManageMem14Purpose as MoveBegan,
  ManageMem14Section1 as Reminders,
  ManageMem14Section2 as FinishedMoves,
} from './ManageMem14';
import { useMoveMessage } from './MoveLink';

interface MoveProgressProps {
  move: MemberImport;
  communityName: string;
  onLink: () => void;
  onPaid: () => void;
}

/** How many have come over, and when they are reminded next. */
export function MoveProgress({ move, communityName, onLink, onPaid }: MoveProgressProps) {
  const words = useStrings().importer;
  const { copyMessage } = useMoveMessage(move, communityName);
  const { joined, expected, matched, listed, reminders } = move;
  // Without an expected number there is nothing to divide by, so the share is 0 and a plain row
  // replaces the ring below. More people than expected stop at a full ring: 60 of 50 gives 1 and
  // 100%, while the text beside it still says 60 and 50.
  const share = expected ? Math.min(1, joined / expected) : 0;
  // The first reminder not yet sent, or -1 when all are out; then no step is marked as now.
  const next = reminders.findIndex(({ sent }) => !sent);
  // Sent is tested first, so one sent and two waiting reminders become done, now and next.
  const steps = reminders.map(({ at, sent }, index): StepItem => ({
    title: words.reminder(index + 1),
    meta: sent ? words.sentOn(shortDate(at)) : words.dueOn(shortDate(at)),
    state: sent ? 'done' : index === next ? 'now' : 'next',
    mark: sent ? 'check' : undefined,
  }));
  // The copied message reaches the reminders as onCopyTheMessage, and its button appears on the
  // third step alone.
  return (
    <Stack>
      <MoveBegan purposePart={shortDate(move.startedAt)} />
      {expected ? (
        <JoinedSoFar
          ringValue={share}
          ringLabel={`${Math.round(share * 100)}%`}
          t17Part1={String(joined)}
          t17Part2={String(expected)}
          m={words.paidHere(matched, listed)}
        />
      ) : (
        <Card kind="list">
          <Row
            leading={<KitTile icon="users" />}
            title={words.joinedSoFar(joined)}
            meta={matched > 0 || listed > 0 ? words.paidHere(matched, listed) : undefined}
          />
        </Card>
      )}
      <Card kind="list" divided>
        <Row chevron leading={<KitTile icon="link" tone="blue" />} title={words.showLink} onPress={onLink} />
        <Row
          chevron
          leading={<KitTile icon="file" tone="green" />}
          title={words.addPaid}
          meta={words.addPaidLine}
          onPress={onPaid}
        />
      </Card>
      <Reminders steps={steps} onCopyTheMessage={copyMessage} />
    </Stack>
  );
}

/** Moves that are over. */
export function PastMoves({ moves }: { moves: readonly MemberImport[] }) {
  const words = useStrings().importer;
  // Widened to plain string keys so that a source without a label can be looked up too; the row
  // then shows the source as it came.
  const sources: Record<string, string> = words.start.sources;
  // Leaves out the title and the card when there is nothing to list. It stands after the hook,
  // which has to run on every render.
  if (moves.length === 0) return null;
  return (
    <FinishedMoves
      pastMovesTitle={words.pastMoves}
      pastMoves={moves.map(({ id, source, startedAt, joined }) => ({
        key: id,
        text: sources[source] ?? source,
        meta: words.pastLine(shortDate(startedAt), joined),
        lead: { k: 'tile', icon: 'archive', tone: 'blue' },
        ends: [{ k: 'tag', text: words.done }],
      }))}
    />
  );
}
