/*
 * Loads one tournament and shows its creator the managing view and everybody else the member page.
 * That page works out a single state from the tournament and the present time, then leaves early
 * for a cancelled cup, for results and for a reader with a squad. What remains is the page for a
 * reader without one, where the register buttons open `EnterSheet`. The order of these exits
 * decides what wins when several apply.
 */
import { useQuery } from '@tanstack/react-query';
import { type ReactNode, useState } from 'react';

import type { Tournament } from '@/contract/tournaments';
import { useMyCommunities } from '@/core/communities/useMyCommunities';
import { dotted } from '@/core/format/dotted';
import { shortDateTime } from '@/core/format/shortDate';
import { useStrings } from '@/core/locale/useStrings';
import { tournamentQuery, tournamentsQuery } from '@/core/queries/tournaments';
import { Button } from '@/kit/buttons/Button';
import { ButtonRow } from '@/kit/buttons/ButtonRow';
import { TopButton } from '@/kit/buttons/TopButton';
import { Card } from '@/kit/cards/Card';
import { KitTile } from '@/kit/cards/KitTile';
import { Note } from '@/kit/cards/Note';
import { StatTiles } from '@/kit/cards/StatTiles';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { RichDetails } from '@/kit/richText/RichDetails';
import { Row } from '@/kit/rows/Row';
import { EmptyState } from '@/kit/states/EmptyState';
import { SkeletonList } from '@/kit/states/SkeletonList';
import { SubTop } from '@/kit/top/SubTop';
import { useNow } from '@/kit/useNow';
import { LoadFailed } from '@/shell/LoadFailed';
import { ProgramActionScreen } from '@/shell/ProgramActionScreen';
import { usePaneBack } from '@/shell/usePaneBack';

import { ManageTournament } from '../run/ManageTournament';
import { mapFor, matchNow } from '../matches';
import { memberPage, roomOpensAt, squadLetters, untilParts } from '../tournamentRules';
import { useShareTournament } from '../useShareTournament';
import { BracketRows, NextUp, PrizesAndRules, Room, WatchRow } from './blocks';
import { EnterSheet, type Entry } from './EnterSheet';

interface TournamentPageProps {
  communityId: string;
  tournamentId: string;
}

/** A tournament: to enter, to play and to look back at. Its creator runs it here. */
export function TournamentPage({ communityId, tournamentId }: TournamentPageProps) {
  const back = usePaneBack();
  // Undefined when the community is not in the reader's list; the subtitle then gets no community
  // name, and the reader is treated as a member below.
  const mine = useMyCommunities().all.find(({ id }) => id === communityId);
  const words = useStrings().tournaments;
  const share = useShareTournament(communityId);
  const { data: t, error, refetch } = useQuery(tournamentQuery(communityId, tournamentId));
  const top = (
    <SubTop
      title={t?.title ?? words.title}
      subtitle={dotted(t?.game, mine?.name)}
      onBack={back}
      right={
        t && t.status !== 'cancelled' ? (
          <TopButton kitIcon="shareArrow" label={words.share} onPress={() => void share(t)} />
        ) : null
      }
    />
  );
  // An error is shown only when there is no tournament at all. With data in hand, a failed later
  // read leaves the page standing.
  if (!t)
    return (
      <ProgramActionScreen top={top}>
        {error ? (
          <LoadFailed error={error} onBack={back} onRetry={() => void refetch()} />
        ) : (
          <SkeletonList variant="row" count={4} />
        )}
      </ProgramActionScreen>
    );
  return mine?.role === 'creator' ? (
    <ManageTournament communityId={communityId} t={t} top={top} />
  ) : (
    <MemberPage communityId={communityId} t={t} top={top} />
  );
}

interface ViewProps {
  communityId: string;
  t: Tournament;
  /**
   * Built by `TournamentPage`, so the bar stays the same from loading to either view.
   */
  top: ReactNode;
}

function MemberPage({ communityId, t, top }: ViewProps) {
  const words = useStrings().tournaments;
  // Null means that the sheet is closed; otherwise it says which of the two ways in was pressed.
  const [entry, setEntry] = useState<Entry | null>(null);
  const now = useNow();
  // Derived on each render and not stored, so it cannot fall behind a new `t` or a later `now`.
  const state = memberPage(t, now);
  // Until the list has loaded, or if it fails, there is simply no other cup to suggest.
  const others = useQuery(tournamentsQuery(communityId)).data ?? [];
  // The same rule that opens registration on this page picks the suggestion, so a cup that is full
  // or closed is passed over. The first match in the list's order is taken.
  const next = others.find((other) => other.id !== t.id && memberPage(other, now) === 'register');
  const squadName = t.mySquad?.name ?? null;
  // Shared by the results, squad and outsider pages. A cancelled cup shows none of it.
  const facts = (
    <>
      <WatchRow tournament={t} now={now} />
      <PrizesAndRules tournament={t} />
      {t.details ? <RichDetails source={t.details} /> : null}
    </>
  );
  // Comes before the check for a squad, so players of a cancelled cup get this page as well.
  if (state === 'cancelled')
    return (
      <ProgramActionScreen top={top}>
        <EmptyState kitIcon="x" title={words.cancelled} body={words.cancelledBody} />
        {next ? <NextUp communityId={communityId} tournament={next} /> : null}
      </ProgramActionScreen>
    );
  // Also ahead of the squad check: once there are results, players and onlookers share one page,
  // and `Squad` draws nothing for a reader without one.
  if (state === 'results')
    return (
      <ProgramActionScreen top={top}>
        <SectionLabel text={words.results} />
        {t.bracket.length > 0 ? (
          <BracketRows bracket={t.bracket} squadName={squadName} />
        ) : (
          <EmptyState icon="award" title={words.noResults} body={words.noResultsBody} />
        )}
        <Note kitIcon="wallet" text={words.prizesNote} />
        {facts}
        <Squad t={t} />
      </ProgramActionScreen>
    );
  // From here the reader has a squad. Being out replaces the countdown with a red note, and `Room`
  // is mounted only in the "room" state. The squad and any bracket show either way.
  if (t.mySquad)
    return (
      <ProgramActionScreen top={top}>
        {state === 'out' ? (
          <Note kitIcon="alert" tone="red" title={words.out} text={words.outBody} />
        ) : (
          <Until t={t} now={now} isOpen={state === 'room'} />
        )}
        {state === 'room' ? <Room communityId={communityId} tournamentId={t.id} /> : null}
        <Squad t={t} />
        {t.bracket.length > 0 ? <BracketRows bracket={t.bracket} squadName={squadName} /> : null}
        {facts}
      </ProgramActionScreen>
    );
  // Prefers this cup's own bracket and falls back to `lastFinal` while it has no rounds. That may
  // be missing too, hence the optional chaining below.
  const old = t.bracket.length > 0 ? { title: '', bracket: t.bracket } : t.lastFinal;
  // The bar exists only while registration is open, and a solo cup offers no joining by code. A
  // closed cup is called full when `spotsLeft` is 0 or less, and only then or when otherwise
  // closed is another cup suggested. With no prizes the tile shows a dash; 12 squads of 16 read
  // "12/16".
  return (
    <>
      <ProgramActionScreen
        top={top}
        bar={
          state === 'register' ? (
            <ButtonRow>
              {t.format === 'solo' ? null : (
                <Button variant="secondary" title={words.joinTitle} onPress={() => setEntry('join')} />
              )}
              <Button send title={words.register} onPress={() => setEntry('register')} />
            </ButtonRow>
          ) : null
        }
      >
        {state === 'closed' ? (
          <Note
            kitIcon="lock"
            tone="meta"
            title={t.spotsLeft <= 0 ? words.full : words.closed}
            text={words.closedBody}
          />
        ) : null}
        <Note kitIcon="cal" title={words.starts(shortDateTime(t.startsAt))} text={words.format[t.format]} />
        <StatTiles
          stats={[
            { label: words.prizeTile, value: t.prizes[0]?.prize ?? '–' },
            { label: words.squadsTile, value: `${t.squadsRegistered}/${t.maxSquads}` },
            { label: words.entryTile, value: words.free },
          ]}
        />
        {facts}
        {old?.bracket.length ? <SectionLabel text={dotted(words.lastFinal, old.title)} /> : null}
        {old?.bracket.length ? <BracketRows bracket={old.bracket} squadName={null} /> : null}
        {state === 'closed' && next ? <NextUp communityId={communityId} tournament={next} /> : null}
      </ProgramActionScreen>
      <EnterSheet communityId={communityId} tournament={t} entry={entry} onClose={() => setEntry(null)} />
    </>
  );
}

/** What comes next for a squad. */
function Until({ t, now, isOpen }: { t: Tournament; now: number; isOpen: boolean }) {
  const words = useStrings().tournaments;
  // The match counts as 1 unless the cup is live and has a current one. With maps X and Y, match 2
  // gives "Y", match 4 has no map of its own and gives "X, Y", and an empty list gives null.
  const map = mapFor(t.maps, matchNow(t));
  // Counts down to the start once the room is open, and to the opening of the room before that.
  const left = untilParts(Date.parse(isOpen ? t.startsAt : roomOpensAt(t)), now);
  // Null unless the cup is live, and the note's title then falls back to the starting time.
  const match = t.status === 'live' ? dotted(words.match(matchNow(t), t.matchCount), map) : null;
  return (
    <Note
      kitIcon="timer"
      tone={isOpen ? 'mint' : 'accent'}
      title={match ?? words.starts(shortDateTime(t.startsAt))}
      text={left ? (isOpen ? words.startsIn(left.h, left.m) : words.roomIn(left.h, left.m)) : words.roomSoon}
    />
  );
}

function Squad({ t: { mySquad, format } }: { t: Tournament }) {
  const words = useStrings().tournaments;
  // The results page renders this for every reader, with or without a squad.
  if (!mySquad) return null;
  const { players, captain, isCaptain, code } = mySquad;
  // The code is left out when there is none and for solo cups, where nobody can be asked to join.
  return (
    <>
      <SectionLabel text={words.yourSquad(players.length)} meta={mySquad.name} />
      <Card kind="list" divided>
        {players.map(({ membershipId, alias, ign }) => {
          // Compared by membership and not by alias, since two players could share an alias.
          // Together with `isCaptain` it marks the row as the reader's own.
          const leads = membershipId === captain.membershipId;
          return (
            <Row
              key={membershipId}
              leading={<KitTile round tone="blue" letters={squadLetters(alias)} />}
              title={leads && isCaptain ? words.you(alias) : alias}
              meta={leads ? words.iglLine(ign) : ign}
            />
          );
        })}
      </Card>
      {code && format !== 'solo' ? <Note kitIcon="users" text={words.codeLine(code)} /> : null}
    </>
  );
}
