import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useRouter } from 'expo-router';
import { type ReactNode, useState } from 'react';

import type { BracketRound, Tournament, TournamentStatus } from '@/contract/tournaments';
import { parseLocalDateTime } from '@/core/format/parseLocalDateTime';
import { useStrings } from '@/core/locale/useStrings';
import { squadsQuery, tournamentQuery, tournamentsKey } from '@/core/queries/tournaments';
import { useMutation } from '@/core/writes/useMutation';
import { Button } from '@/kit/buttons/Button';
import { ButtonRow } from '@/kit/buttons/ButtonRow';
import { Card } from '@/kit/cards/Card';
import { Note } from '@/kit/cards/Note';
import { ToolChips } from '@/kit/choices/ToolChips';
import { localField } from '@/kit/dates/localField';
import { showToast } from '@/kit/dialogs/showToast';
import { DateTimeField } from '@/kit/fields/DateTimeField';
import { FieldAction } from '@/kit/fields/FieldAction';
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

import { changeTournament, disqualifySquad } from '../tournamentCalls';
import { runChange, unsetParts } from './runChange';

const STATUSES: readonly TournamentStatus[] = ['open', 'closed', 'live', 'completed', 'cancelled'];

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
  const editMatch = (round: number, match: number, change: Partial<BracketRound['matches'][number]>) =>
    setBracket((all) =>
      all.map((each, at) =>
        at === round
          ? {
              ...each,
              matches: each.matches.map((one, place) => (place === match ? { ...one, ...change } : one)),
            }
          : each,
      ),
    );
  const addMatch = (round: number) =>
    setBracket((all) =>
      all.map((each, at) =>
        at === round ? { ...each, matches: [...each.matches, { a: '', b: '', winner: null }] } : each,
      ),
    );
  const input = (label: string, name: 'reason' | 'streamUrl' | 'roomId' | 'password') => (
    <FormRow optional label={label}>
      <RowInput
        aria-label={label}
        value={text[name]}
        onChangeText={(typed) => set({ [name]: typed })}
        autoCapitalize="none"
        maxLength={500}
      />
    </FormRow>
  );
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
        <FormCard>
          <FormRow label={run.state}>
            <ToolChips
              variant="radio"
              options={STATUSES.map((key) => ({ key, label: words.status[key] }))}
              isOn={(key) => key === text.status}
              onPick={(status) => set({ status })}
            />
          </FormRow>
          {text.status === 'cancelled' && t.status !== 'cancelled' ? input(run.reason, 'reason') : null}
          {input(run.stream, 'streamUrl')}
        </FormCard>
        <FormCard title={words.room} footer={t.roomReady ? run.roomIsSet : run.roomHint}>
          {input(words.roomId, 'roomId')}
          {input(words.password, 'password')}
          <FormRow optional label={run.reveal}>
            <DateTimeField
              bare
              label={run.reveal}
              value={text.revealAt}
              onChange={(revealAt) => set({ revealAt })}
            />
          </FormRow>
        </FormCard>
        <SectionLabel text={words.results} />
        {bracket.map((round, at) => (
          <FormCard key={at}>
            <FormRow
              label={run.round}
              labelAction={
                <FieldAction
                  icon={null}
                  title={run.remove}
                  onPress={() => setBracket((all) => all.toSpliced(at, 1))}
                />
              }
            >
              <RowInput
                aria-label={run.round}
                value={round.name}
                onChangeText={(name) => setBracket((all) => all.with(at, { ...round, name }))}
                maxLength={40}
              />
            </FormRow>
            {round.matches.map((match, place) => (
              <FormRow key={place} label={run.match(place + 1)}>
                <RowInput
                  aria-label={run.first}
                  placeholder={run.first}
                  value={match.a}
                  onChangeText={(a) => editMatch(at, place, { a })}
                  maxLength={40}
                />
                <RowInput
                  aria-label={run.second}
                  placeholder={run.second}
                  value={match.b}
                  onChangeText={(b) => editMatch(at, place, { b })}
                  maxLength={40}
                />
                <ToolChips
                  variant="radio"
                  options={[
                    { key: '0', label: match.a || run.first },
                    { key: '1', label: match.b || run.second },
                  ]}
                  isOn={(key) => String(match.winner) === key}
                  onPick={(key) => editMatch(at, place, { winner: key === '0' ? 0 : 1 })}
                />
              </FormRow>
            ))}
            <Button variant="quiet" kitIcon="plus" title={run.addMatch} onPress={() => addMatch(at)} />
          </FormCard>
        ))}
        <Button
          variant="secondary"
          kitIcon="plus"
          title={run.addRound}
          onPress={() =>
            setBracket((all) => [...all, { name: run.final, matches: [{ a: '', b: '', winner: null }] }])
          }
        />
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
