/*
 * Picks what a member sees of one tournament from memberPage and from whether the tournament
 * carries their squad: a cancelled notice, the results, the page of a squad that is in, or an
 * invitation to register or join. The caller hands in the tournament; the clock is read once at
 * the top and passed down, so the parts below judge by the same moment. Facts and YourSquad are
 * shared between pages, while each page with a bar of buttons keeps its own entry state for
 * RegisterSheets. Parts that lack their data leave themselves out.
 */
import { useQuery } from '@tanstack/react-query';
import { type ReactNode, useState } from 'react';

import type { Tournament } from '@/contract/tournaments';
import { dotted } from '@/core/format/dotted';
import { shortDateTime } from '@/core/format/shortDate';
import { useStrings } from '@/core/locale/useStrings';
import { communityQuery } from '@/core/queries/community';
import { groupsQuery } from '@/core/queries/groups';
import { tournamentsQuery } from '@/core/queries/tournaments';
import { Button } from '@/kit/buttons/Button';
import { ButtonRow } from '@/kit/buttons/ButtonRow';
import { Card } from '@/kit/cards/Card';
import { KitTile } from '@/kit/cards/KitTile';
import { Note } from '@/kit/cards/Note';
import { StatTiles } from '@/kit/cards/StatTiles';
import { PurposeLine } from '@/kit/page/PurposeLine';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Stack } from '@/kit/page/Stack';
import { RichDetails } from '@/kit/richText/RichDetails';
import { Row } from '@/kit/rows/Row';
import { EmptyState } from '@/kit/states/EmptyState';
import { Text } from '@/kit/text/Text';
import { useNow } from '@/kit/useNow';
import { ProgramActionScreen } from '@/shell/ProgramActionScreen';

import { mapFor, matchNow } from '../matches';
import {
  isRegistrationOpen,
  mayChangeSquad,
  memberPage,
  roomOpensAt,
  squadLetters,
  takesPlayers,
  untilParts,
} from '../tournamentRules';
import { BracketRows, CopyRow, Cover, HowItIsPlayed, NextUp, PrizesAndRules, RoomRows } from './blocks';
import { CorrectIgn } from './CorrectIgn';
import { RegisterSheets, type Entry } from './RegisterSheets';
import { WatchRow } from './WatchRow';
import { Withdraw } from './Withdraw';

interface ViewProps {
  communityId: string;
  t: Tournament;
  top: ReactNode;
}

/** A tournament for who plays in it, or may. */
export function TournamentPhone({ communityId, t, top }: ViewProps) {
  const words = useStrings().tournaments;
  // Null until a button in the bar sets which way in was chosen; closing the sheets puts it back
  // to null, so the same button works again.
  const [entry, setEntry] = useState<Entry | null>(null);
  const now = useNow();
  // Decides the page together with mySquad. The queries below stand before the first early return
  // because React needs the same hooks in the same order on each render, whichever page comes out.
  const state = memberPage(t, now);
  const others = useQuery(tournamentsQuery(communityId)).data ?? [];
  // The first other tournament in the list that is open for registration and that this reader
  // could still register for. One they already play in has another memberPage, so it isn't
  // offered. While the list loads it is empty, and no suggestion shows.
  const next = others.find(
    (other) => other.id !== t.id && isRegistrationOpen(other, now) && memberPage(other, now) === 'register',
  );
  // The order of these checks matters: a cancelled tournament shows as cancelled even to a squad
  // that had registered, and results come before the squad's own page, which would otherwise count
  // down to a start long past.
  if (state === 'cancelled')
    return (
      <ProgramActionScreen top={top}>
        <EmptyState kitIcon="x" title={words.cancelled} />
        {next ? <NextUp communityId={communityId} tournament={next} /> : null}
      </ProgramActionScreen>
    );
  if (state === 'results') return <ResultsPage communityId={communityId} t={t} top={top} now={now} />;
  if (t.mySquad) return <InPage communityId={communityId} t={t} top={top} now={now} state={state} />;
  // Being full and being closed are kept apart because the note below words them differently, and
  // a full tournament may still let players into squads.
  const isFull = t.spotsLeft <= 0;
  const mayRegister = isRegistrationOpen(t, now) && !isFull;
  // A squad that has its place may still miss players.
  const mayJoin = takesPlayers(t, now) && t.format !== 'solo';
  // With spotsLeft 0, format 'squad' and takesPlayers true, mayRegister is false and mayJoin true:
  // the bar holds the join button alone, and the note says full with the text about joining. For
  // 'solo' under the same conditions there is no bar at all, and the note gets the closed text.
  // The next tournament is suggested just where this one can't be registered for.
  return (
    <>
      <ProgramActionScreen
        top={top}
        bar={
          mayRegister || mayJoin ? (
            <ButtonRow>
              {mayJoin ? (
                <Button variant="secondary" title={words.joinTitle} onPress={() => setEntry('join')} />
              ) : null}
              {mayRegister ? (
                <Button send title={words.register} onPress={() => setEntry('register')} />
              ) : null}
            </ButtonRow>
          ) : null
        }
      >
        <Cover communityId={communityId} height={120} />
        {mayRegister ? null : (
          <Note
            kitIcon="lock"
            tone="meta"
            title={isFull ? words.full : words.closed}
            text={mayJoin ? words.fullBody : words.closedBody}
          />
        )}
        <Note kitIcon="cal" title={words.starts(shortDateTime(t.startsAt))} text={words.format[t.format]} />
        <StatTiles
          stats={[
            { label: words.prizeTile, value: t.prizes[0]?.prize ?? '–' },
            { label: words.squadsTile, value: `${t.squadsRegistered}/${t.maxSquads}` },
            { label: words.entryTile, value: words.free },
          ]}
        />
        <Facts communityId={communityId} t={t} now={now} />
        <LastFinal t={t} />
        {!mayRegister && next ? <NextUp communityId={communityId} tournament={next} /> : null}
        {mayRegister ? <FreeNote /> : null}
      </ProgramActionScreen>
      <RegisterSheets communityId={communityId} tournament={t} entry={entry} onClose={() => setEntry(null)} />
    </>
  );
}

const FreeNote = () => (
  <Text variant="m" tone="meta">
    {useStrings().tournaments.freeNote}
  </Text>
);

/** How the matches stand; before there are any, how the last ones ended. */
function LastFinal({ t: { status, bracket, lastFinal, mySquad } }: { t: Tournament }) {
  const words = useStrings().tournaments;
  // Rounds count as this tournament's own results just while it is live or completed. In any other
  // status, lastFinal comes first.
  const isPlayed = status === 'completed' || status === 'live';
  const last = isPlayed && bracket.length > 0 ? null : lastFinal;
  // An earlier final without rounds has length 0, which is falsy, so the choice falls back to this
  // tournament's own bracket. Live with no rounds yet and an earlier final of three rounds: those
  // three show under that final's title. Live with one round of its own: that one shows as
  // results.
  const [label, rounds] = last?.bracket.length
    ? [dotted(words.lastFinal, last.title), last.bracket]
    : [isPlayed ? words.results : words.lastBracket, bracket];
  // Neither source has rounds, so the heading goes too. Further down, rounds are compared with
  // bracket by reference: the squad's name marks rows of this tournament, not of an earlier one
  // where a like-named squad may have played.
  if (rounds.length === 0) return null;
  return (
    <>
      <SectionLabel text={label} />
      <BracketRows bracket={rounds} squadName={rounds === bracket ? (mySquad?.name ?? null) : null} />
    </>
  );
}

interface PageProps {
  communityId: string;
  t: Tournament;
  top: ReactNode;
  /**
   * Milliseconds since the epoch, as Date.parse gives them; Until and WatchRow compare the two
   * directly.
   */
  now: number;
}

function ResultsPage({ communityId, t, top, now }: PageProps) {
  const words = useStrings().tournaments;
  // Undefined until the community is read; the line that names the creator waits for it, and the
  // rest of the page doesn't.
  const creator = useQuery(communityQuery(communityId)).data?.creatorName;
  // PrizesAndRules stands here twice, once with prizes and once with rules, so that the wallet
  // note and the watch row can come between them. The half that is left out draws nothing.
  return (
    <ProgramActionScreen top={top}>
      {creator ? <PurposeLine text={words.resultsPurpose(creator)} /> : null}
      {t.bracket.length > 0 ? (
        <BracketRows bracket={t.bracket} squadName={t.mySquad?.name ?? null} />
      ) : (
        <EmptyState icon="award" title={words.noResults} body={words.noResultsBody} />
      )}
      <PrizesAndRules prizes={t.prizes} />
      <Note kitIcon="wallet" text={words.prizesNote} />
      <WatchRow communityId={communityId} tournament={t} now={now} />
      <PrizesAndRules rules={t.rules} />
      {t.details ? <RichDetails source={t.details} /> : null}
      <YourSquad communityId={communityId} t={t} now={now} />
    </ProgramActionScreen>
  );
}

interface InPageProps extends PageProps {
  /**
   * Taken from memberPage itself, so the two can't drift apart. Just 'out' and 'room' are told
   * apart here; other states get the countdown.
   */
  state: ReturnType<typeof memberPage>;
}

/** For who is in a squad: what comes next, and the room once it is open. */
function InPage({ communityId, t, top, now, state }: InPageProps) {
  const words = useStrings().tournaments;
  const [entry, setEntry] = useState<Entry | null>(null);
  // RoomRows mounts in state 'room' alone, and its query starts with it, so this page doesn't ask
  // for the room earlier. Changing the squad goes through the same 'join' sheet that the page for
  // newcomers uses. Withdrawing needs both a registered squad and a tournament that still takes
  // players.
  return (
    <>
      <ProgramActionScreen
        top={top}
        bar={
          mayChangeSquad(t, now) ? (
            <Button variant="secondary" title={words.changeTitle} onPress={() => setEntry('join')} />
          ) : null
        }
      >
        {state === 'out' ? (
          <Note kitIcon="alert" tone="red" title={words.out} text={words.outBody} />
        ) : (
          <Until t={t} now={now} isOpen={state === 'room'} />
        )}
        {state === 'room' ? <RoomRows communityId={communityId} tournamentId={t.id} /> : null}
        <YourSquad communityId={communityId} t={t} now={now} />
        {t.bracket.length > 0 ? (
          <BracketRows bracket={t.bracket} squadName={t.mySquad?.name ?? null} />
        ) : null}
        <Facts communityId={communityId} t={t} now={now} />
        {t.mySquad?.status === 'registered' && takesPlayers(t, now) ? (
          <Withdraw communityId={communityId} t={t} />
        ) : null}
      </ProgramActionScreen>
      <RegisterSheets communityId={communityId} tournament={t} entry={entry} onClose={() => setEntry(null)} />
    </>
  );
}

function Facts({ communityId, t, now }: Omit<PageProps, 'top'>) {
  // Until the groups are read, or if none has this id, the name is undefined and HowItIsPlayed
  // drops that row.
  const groups = useQuery(groupsQuery(communityId)).data;
  return (
    <Stack>
      <HowItIsPlayed t={t} groupName={groups?.find(({ id }) => id === t.groupId)?.name} now={now} />
      <PrizesAndRules prizes={t.prizes} rules={t.rules} />
      <WatchRow communityId={communityId} tournament={t} now={now} />
      {t.details ? <RichDetails source={t.details} /> : null}
    </Stack>
  );
}

/** What comes next for a squad. */
function Until({ t, now, isOpen }: { t: Tournament; now: number; isOpen: boolean }) {
  const words = useStrings().tournaments;
  // The very moment of the start counts as begun.
  const hasBegun = Date.parse(t.startsAt) <= now;
  // Not everything is played on a screen: without a room, it is the start that counts.
  const waitsForRoom = !isOpen && Boolean(t.roomReady || t.revealAt || t.joinBy);
  // Counts to the opening of the room while one is awaited, else to the start. If the start is
  // 18:00 and roomOpensAt gives 17:45, the text counts to 17:45 until the room is open and to
  // 18:00 from then on.
  const left = untilParts(Date.parse(waitsForRoom ? roomOpensAt(t) : t.startsAt), now);
  // An open room whose start has passed counts as being played even if the status was not set to
  // live. Which match it is shows only with status live and a currentMatch; otherwise the note is
  // the title alone.
  if (t.status === 'live' || (isOpen && hasBegun)) {
    const match = matchNow(t);
    // Which match it is, only the organiser knows.
    const line =
      t.status === 'live' && t.currentMatch
        ? dotted(words.match(match, t.matchCount), mapFor(t.maps, match))
        : undefined;
    return <Note kitIcon="timer" tone="mint" title={words.isOn} text={line} />;
  }
  // Here it is not live. Once the start has passed without an open room, the countdown is left out
  // and the start time stands alone. Before the start, an empty countdown turns into the words for
  // a room that opens soon.
  return (
    <Note
      kitIcon="timer"
      tone={isOpen ? 'mint' : 'accent'}
      title={words.starts(shortDateTime(t.startsAt))}
      text={
        hasBegun
          ? undefined
          : left
            ? words[waitsForRoom ? 'roomIn' : 'startsIn'](left.h, left.m)
            : words.roomSoon
      }
    />
  );
}

function YourSquad({ communityId, t, now }: Omit<PageProps, 'top'>) {
  const words = useStrings().tournaments;
  const { mySquad, squadSize } = t;
  // ResultsPage shows this to readers without a squad as well.
  if (!mySquad) return null;
  const { players, captain, isCaptain, code, status } = mySquad;
  // Correcting a name and sharing the code both end when the squad is no longer registered or the
  // tournament takes no more players. The code also needs a free place: with squadSize 4 it shows
  // at 3 players and is gone at 4.
  const isIn = status === 'registered' && takesPlayers(t, now);
  return (
    <Stack>
      <SectionLabel text={words.yourSquad(players.length)} meta={mySquad.name} />
      <Card kind="list" divided>
        {players.map(({ membershipId, alias, ign }) => {
          // The captain is found by membership, not by alias, which two players may share. The
          // reader is marked as "you" only in the captain's row, and only if they are that
          // captain; the data used here doesn't tell which other row is theirs.
          const leads = membershipId === captain.membershipId;
          return (
            <Row
              key={membershipId}
              leading={<KitTile round tone="blue" letters={squadLetters(alias).slice(0, 1)} />}
              title={leads && isCaptain ? words.you(alias) : alias}
              meta={leads ? words.iglLine(ign) : ign}
            />
          );
        })}
      </Card>
      {isIn ? <CorrectIgn communityId={communityId} t={t} /> : null}
      {code && isIn && players.length < squadSize ? (
        <Card kind="list">
          <CopyRow label={words.codeHint} value={code} />
        </Card>
      ) : null}
    </Stack>
  );
}
