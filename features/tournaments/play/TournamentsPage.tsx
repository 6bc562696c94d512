import { useQuery } from '@tanstack/react-query';
import { useRouter } from 'expo-router';

import type { Tournament } from '@/contract/tournaments';
import { useMyCommunities } from '@/core/communities/useMyCommunities';
import { dotted } from '@/core/format/dotted';
import { shortDateTime } from '@/core/format/shortDate';
import { useStrings } from '@/core/locale/useStrings';
import { tournamentsQuery } from '@/core/queries/tournaments';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { KitTile } from '@/kit/cards/KitTile';
import { Tag } from '@/kit/marks/Tag';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Row } from '@/kit/rows/Row';
import { EmptyState } from '@/kit/states/EmptyState';
import { ListState } from '@/kit/states/ListState';
import { SubTop } from '@/kit/top/SubTop';
import { ProgramActionScreen } from '@/shell/ProgramActionScreen';
import { toHref } from '@/shell/toHref';
import { usePaneBack } from '@/shell/usePaneBack';

const isOver = ({ status }: Tournament) => status === 'completed' || status === 'cancelled';

const canEnter = ({ status, spotsLeft }: Tournament) => status === 'open' && spotsLeft > 0;

/** The tournaments of a community. */
export function TournamentsPage({ communityId }: { communityId: string }) {
  const router = useRouter();
  const back = usePaneBack();
  const mine = useMyCommunities().all.find(({ id }) => id === communityId);
  const words = useStrings().tournaments;
  const query = useQuery(tournamentsQuery(communityId));
  const all = query.data ?? [];
  const page = `/community/${communityId}/tournaments`;
  const add = () => router.push(toHref(`${page}/new`));
  const list = (tournaments: Tournament[]) => (
    <Card kind="list" divided>
      {tournaments.map((t) => (
        <Row
          key={t.id}
          wrap
          leading={<KitTile icon="trophy" tone={isOver(t) ? 'blue' : 'gold'} />}
          title={t.title}
          meta={dotted(t.game, shortDateTime(t.startsAt), `${t.squadsRegistered}/${t.maxSquads}`)}
          right={
            t.mySquad ? (
              <Tag tone="mint" label={words.youTag} />
            ) : (
              <Tag
                tone={canEnter(t) ? 'soft' : 'line'}
                label={t.status === 'open' && !canEnter(t) ? words.fullTag : words.status[t.status]}
              />
            )
          }
          onPress={() => router.push(toHref(`${page}/${t.id}`))}
        />
      ))}
    </Card>
  );
  const [current, past] = [all.filter((t) => !isOver(t)), all.filter(isOver)];
  return (
    <ProgramActionScreen
      top={<SubTop title={words.title} subtitle={mine?.name} onBack={back} />}
      bar={mine?.role === 'creator' ? <Button title={words.form.newTitle} onPress={add} /> : null}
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
