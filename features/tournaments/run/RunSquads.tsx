/*
 * Lists the squads of a tournament with the one action that fits each. Taking a squad out goes
 * through a sheet that asks for a reason, while letting it back in is a single press. Both calls
 * answer with a saved result that is handed to `take`, and both show a toast on failure.
 */
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { View } from 'react-native';

import type { Tournament } from '@/contract/tournaments';
import { lazyPart } from '@/core/boot/lazyPart';
import { useStrings } from '@/core/locale/useStrings';
import { squadsQuery } from '@/core/queries/tournaments';
import { useMutation } from '@/core/writes/useMutation';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { showToast } from '@/kit/dialogs/showToast';
import { FormCard } from '@/kit/fields/FormCard';
import { FormRow } from '@/kit/fields/FormRow';
import { RowInput } from '@/kit/fields/RowInput';
import { Tag } from '@/kit/marks/Tag';
import { FirstRows } from '@/kit/list/FirstRows';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Row } from '@/kit/rows/Row';
import { Sheet } from '@/kit/sheet/Sheet';
import { gap } from '@/kit/theme/sizes';

import { disqualifySquad, readmitSquad } from '../tournamentCalls';
import { useTakeTournament } from './useRunning';

/**
 * Loaded through a dynamic import, so the inbox code is not pulled in with this module; it is
 * rendered only once a tournament is over.
 */
const MessageMember = lazyPart(
  async () => (await import('@/features/inbox/tools/MessageMember')).MessageMember,
);

interface RunSquadsProps {
  communityId: string;
  t: Tournament;
}

/** The squads of a tournament: taken out, let back in, and written to once it is over, as all money goes by hand. */
export function RunSquads({ communityId, t: { id: tournamentId, status: state, mySquad } }: RunSquadsProps) {
  const { run } = useStrings().tournaments;
  const take = useTakeTournament(communityId);
  // Loading, a failed read and a tournament without squads all give an empty list here, and the
  // whole section stays away.
  const squads = useQuery(squadsQuery(communityId, tournamentId)).data ?? [];
  // The squad to take out and the typed reason, or null while the sheet is closed. Keeping both in
  // one value means a reason cannot carry over to another squad: each press starts with an empty
  // one. The text field updates it only while it is set, so a late keystroke cannot reopen a
  // closed sheet.
  const [out, setOut] = useState<{ id: string; reason: string } | null>(null);
  const disqualify = useMutation({
    // The reason goes out trimmed. The sheet's button uses the same trim, so a reason of blanks
    // alone keeps it disabled.
    mutationFn: ({ id, reason }: { id: string; reason: string }) =>
      disqualifySquad({ communityId, tournamentId }, id, reason.trim()),
    // The sheet closes only after success; on failure it stays open with its reason, ready for
    // another press.
    onSuccess(saved) {
      take(saved);
      setOut(null);
    },
    onError: (error) => showToast(error, { tone: 'failed' }),
  });
  // One mutation serves all rows, so a row's button compares `variables` with its own id to tell
  // whether the wait is its own.
  const readmit = useMutation({
    mutationFn: (id: string) => readmitSquad({ communityId, tournamentId }, id),
    onSuccess: take,
    onError: (error) => showToast(error, { tone: 'failed' }),
  });
  // Has to stay below the hooks, which must run in the same order on each render.
  if (squads.length === 0) return null;
  // Together with the squad's status this picks the action. While the tournament is not over, a
  // squad can be disqualified or readmitted. Afterwards a disqualified squad just carries a tag,
  // and another squad's captain can be written to, though not the reader's own.
  const isOver = state === 'completed' || state === 'cancelled';
  // Player names appear under a squad only if one differs from the squad's name: squad "Ace" with
  // the single player "Ace" gets no second line, with "Ace" and "Bo" it reads "Ace, Bo".
  return (
    <View style={{ marginTop: gap.micTop - gap.block }}>
      <SectionLabel first text={run.squads} count={squads.length} />
      <FirstRows rows={squads}>
        {(rows) => (
          <Card kind="list" divided>
            {rows.map(({ id, name, status, captain, players }) => (
              <Row
                key={id}
                title={name}
                // Who enters a cup for single players is a squad of that name.
                meta={
                  players.some(({ ign }) => ign !== name)
                    ? players.map(({ ign }) => ign).join(', ')
                    : undefined
                }
                right={
                  status === 'disqualified' ? (
                    isOver ? (
                      <Tag tone="danger" label={run.isOut} />
                    ) : (
                      <Button
                        variant="mini"
                        title={run.readmit}
                        loading={readmit.isPending && readmit.variables === id}
                        onPress={() => readmit.mutate(id)}
                      />
                    )
                  ) : isOver ? (
                    id === mySquad?.id ? null : (
                      <MessageMember communityId={communityId} membershipId={captain.membershipId} />
                    )
                  ) : (
                    <Button
                      variant="mini"
                      title={run.disqualify}
                      onPress={() => setOut({ id, reason: '' })}
                    />
                  )
                }
              />
            ))}
          </Card>
        )}
      </FirstRows>
      <Sheet
        open={out !== null}
        title={run.disqualifyTitle}
        subtitle={squads.find(({ id }) => id === out?.id)?.name}
        onClose={() => setOut(null)}
        footer={
          <Button
            title={run.disqualify}
            loading={disqualify.isPending}
            disabled={!out?.reason.trim()}
            onPress={() => out && disqualify.mutate(out)}
          />
        }
      >
        <FormCard>
          <FormRow label={run.why} hint={run.whyHint}>
            <RowInput
              multiline
              aria-label={run.why}
              value={out?.reason ?? ''}
              onChangeText={(reason) => setOut((now) => now && { ...now, reason })}
              maxLength={500}
            />
          </FormRow>
        </FormCard>
      </Sheet>
    </View>
  );
}
