/*
 * Lists a community's tournaments in two sections, those still to be played and those that are
 * over, each row leading to its own page. One query feeds both: its data is put in order once,
 * then split by isOver, so a tournament stands in exactly one section. Rows show the reader's own
 * registration before the state of the tournament. Whoever may act as creator also gets a button
 * for a new one.
 */
import { useQuery } from '@tanstack/react-query';
import { useRouter } from 'expo-router';

import type { Tournament } from '@/contract/tournaments';
import { useMay } from '@/core/communities/useMay';
import { useMine } from '@/core/communities/useMine';
import { dotted } from '@/core/format/dotted';
import { shortDateTime } from '@/core/format/shortDate';
import { useStrings } from '@/core/locale/useStrings';
import { tournamentsQuery } from '@/core/queries/tournaments';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { KitTile } from '@/kit/cards/KitTile';
import { FirstRows } from '@/kit/list/FirstRows';
import { Tag } from '@/kit/marks/Tag';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Row } from '@/kit/rows/Row';
import { EmptyState } from '@/kit/states/EmptyState';
import { ListState } from '@/kit/states/ListState';
import { SubTop } from '@/kit/top/SubTop';
import { useNow } from '@/kit/useNow';
import { ProgramActionScreen } from '@/shell/ProgramActionScreen';
import { toHref } from '@/shell/toHref';
import { usePaneBack } from '@/shell/usePaneBack';

import { inOrder, isRegistrationOpen, toPlayFirst } from '../tournamentRules';

/**
 * Goes by the status alone, not the clock: one whose start has passed stays among those to play
 * until its status changes.
 */
const isOver = ({ status }: Tournament) => status === 'completed' || status === 'cancelled';

/** The tournaments of a community. */
export function TournamentsPage({ communityId }: { communityId: string }) {
  const router = useRouter();
  const back = usePaneBack();
  const mine = useMine(communityId);
  const words = useStrings().tournaments;
  const now = useNow();
  // Decides just whether the button in the bar shows.
  const runsThem = useMay(communityId)('creator');
  const query = useQuery(tournamentsQuery(communityId));
  // Empty both while loading and when there are none; ListState below gets the query to tell these
  // apart.
  const all = inOrder(query.data ?? []);
  const page = `/community/${communityId}/tournaments`;
  const add = () => router.push(toHref(`${page}/new`));
  /** One that has begun takes nobody in, whatever its state says. */
  const stateTag = (t: Tournament) => {
    // A status of 'open' is shown as closed once registration isn't open any more. Full counts
    // only while registration is open: with spotsLeft 0 the tag says full in the quiet tone, but
    // after closing the same tournament says closed. Other statuses keep their own words.
    const isOpen = isRegistrationOpen(t, now);
    const status = t.status === 'open' && !isOpen ? 'closed' : t.status;
    const isFull = isOpen && t.spotsLeft <= 0;
    return (
      <Tag tone={isOpen && !isFull ? 'soft' : 'line'} label={isFull ? words.fullTag : words.status[status]} />
    );
  };
  // Draws both sections. A registered squad's tag takes the place of the state tag, so a player
  // sees their own place first.
  const list = (tournaments: Tournament[]) => (
    <FirstRows rows={tournaments}>
      {(rows) => (
        <Card kind="list" divided>
          {rows.map((t) => (
            <Row
              key={t.id}
              wrap
              leading={<KitTile icon="trophy" tone={isOver(t) ? 'blue' : 'gold'} />}
              title={t.title}
              meta={dotted(t.game, shortDateTime(t.startsAt), `${t.squadsRegistered}/${t.maxSquads}`)}
              right={
                t.mySquad?.status === 'registered' ? <Tag tone="mint" label={words.youTag} /> : stateTag(t)
              }
              onPress={() => router.push(toHref(`${page}/${t.id}`))}
            />
          ))}
        </Card>
      )}
    </FirstRows>
  );
  // Whatever isn't over, live ones included, arranged by toPlayFirst for this moment.
  const current = toPlayFirst(
    all.filter((t) => !isOver(t)),
    now,
  );
  // The reverse of the order that inOrder gives.
  const past = all.filter(isOver).toReversed();
  // The loading, failed or empty state shows only with no rows at all, so rows already read stay
  // on screen if a later read fails.
  return (
    <ProgramActionScreen
      top={<SubTop title={words.title} subtitle={mine?.name} onBack={back} />}
      bar={runsThem ? <Button title={words.form.newTitle} onPress={add} /> : null}
    >
      {all.length === 0 ? (
        <ListState
          query={query}
          empty={<EmptyState kitIcon="trophy" title={words.none} body={words.noneBody} />}
        />
      ) : null}
      {current.length > 0 ? <SectionLabel text={words.toPlay} /> : null}
      {current.length > 0 ? list(current) : null}
      {past.length > 0 ? <SectionLabel text={words.over} /> : null}
      {past.length > 0 ? list(past) : null}
    </ProgramActionScreen>
  );
}
