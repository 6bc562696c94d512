import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useRouter } from 'expo-router';
import { type ReactNode, useState } from 'react';

import type { BracketRound, Tournament } from '@/contract/tournaments';
import { parseLocalDateTime } from '@/core/format/parseLocalDateTime';
import { useStrings } from '@/core/locale/useStrings';
import { squadsQuery, tournamentQuery, tournamentsKey } from '@/core/queries/tournaments';
import { useMutation } from '@/core/writes/useMutation';
import { Button } from '@/kit/buttons/Button';
import { ButtonRow } from '@/kit/buttons/ButtonRow';
import { Card } from '@/kit/cards/Card';
import { Note } from '@/kit/cards/Note';
import { localField } from '@/kit/dates/localField';
import { showToast } from '@/kit/dialogs/showToast';
import { FormCard } from '@/kit/fields/FormCard';
import { FormRow } from '@/kit/fields/FormRow';
import { RowInput } from '@/kit/fields/RowInput';
import { useLeaveGuard } from '@/kit/layout/useLeaveGuard';
import { Tag } from '@/kit/marks/Tag';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { linkToSave } from '@/kit/richText/webLinks';
import { Row } from '@/kit/rows/Row';
import { Sheet } from '@/kit/sheet/Sheet';
import { ProgramActionScreen } from '@/shell/ProgramActionScreen';
import { toHref } from '@/shell/toHref';

import { RoomCard } from '../play/blocks';
import { changeTournament, disqualifySquad } from '../tournamentCalls';
import { runChange, unsetParts } from './runChange';
import { StaffPanel } from './StaffPanel';
import { TournamentResultsPhone } from './TournamentResultsPhone';

interface TournamentManagePhoneProps {
  communityId: string;
  t: Tournament;
  top: ReactNode;
}

/** Runs a tournament: its state, its room, its squads and who won. */
export function TournamentManagePhone({ communityId, t, top }: TournamentManagePhoneProps) {
  const router = useRouter();
  const client = useQueryClient();
  const words = useStrings().tournaments;
  const run = words.run;
  const path = { communityId, tournamentId: t.id };
  const squads = useQuery(squadsQuery(communityId, t.id)).data ?? [];
  const [text, setText] = useState(() => ({
    status: t.status,
    reason: '',
    streamUrl: t.streamUrl ?? '',
    roomId: '',
    password: '',
    revealAt: localField(t.revealAt),
  }));
  const [bracket, setBracket] = useState<BracketRound[]>(t.bracket);
  const [out, setOut] = useState<{ id: string; reason: string } | null>(null);
  const guard = useLeaveGuard([text, bracket]);
  const set = (change: Partial<typeof text>) => setText((now) => ({ ...now, ...change }));
  const take = (saved: Tournament) => {
    client.setQueryData(tournamentQuery(communityId, t.id).queryKey, saved);
    void client.invalidateQueries({ queryKey: tournamentsKey(communityId) });
  };
  const save = useMutation({
    mutationFn: () =>
      changeTournament(path, {
        ...runChange(t, text, { linkToSave, parseLocalDateTime }),
        ...(JSON.stringify(bracket) !== JSON.stringify(t.bracket) && { bracket }),
      }),
    onSuccess(saved) {
      take(saved);
      guard.rebase();
      const unset = unsetParts(text);
      showToast(unset ? run.notSet[unset] : run.saved, { icon: unset ? 'info' : 'check' });
    },
    onError: (error) => showToast(error, { tone: 'failed' }),
  });
  const disqualify = useMutation({
    mutationFn: ({ id, reason }: { id: string; reason: string }) => disqualifySquad(path, id, reason.trim()),
    onSuccess(saved) {
      take(saved);
      setOut(null);
    },
    onError: (error) => showToast(error, { tone: 'failed' }),
  });
  return (
    <>
      <ProgramActionScreen
        top={top}
        bar={
          <ButtonRow>
            <Button
              variant="secondary"
              title={run.edit}
              onPress={() => router.push(toHref(`/community/${communityId}/tournaments/new?edit=${t.id}`))}
            />
            <Button
              title={run.save}
              loading={save.isPending}
              disabled={!guard.dirty}
              onPress={() => save.mutate()}
            />
          </ButtonRow>
        }
      >
        <Note kitIcon="users" text={run.squadsLine(t.squadsRegistered, t.maxSquads)} />
        <StaffPanel t={t} text={text} set={set} />
        {t.roomReady ? <RoomCard staff communityId={communityId} tournamentId={t.id} /> : null}
        <SectionLabel text={words.results} />
        <TournamentResultsPhone bracket={bracket} setBracket={setBracket} />
        {squads.length > 0 ? <SectionLabel text={run.squads} count={squads.length} /> : null}
        {squads.length > 0 ? (
          <Card kind="list" divided>
            {squads.map(({ id, name, status, players }) => (
              <Row
                key={id}
                title={name}
                meta={players.map(({ ign }) => ign).join(', ')}
                right={
                  status === 'disqualified' ? (
                    <Tag tone="danger" label={run.isOut} />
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
        ) : null}
      </ProgramActionScreen>
      <Sheet
        open={out !== null}
        title={run.disqualifyTitle}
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
    </>
  );
}
