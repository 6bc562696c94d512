import { useRouter } from 'expo-router';

import type { GiveawayInfo } from '@/contract/giveaways';
import { lazyPart } from '@/core/boot/lazyPart';
import { useMay } from '@/core/communities/useMay';
import { dotted } from '@/core/format/dotted';
import { useStrings } from '@/core/locale/useStrings';
import { GiveawayResultRows } from '@/features/cards/giveaways/GiveawayResult';
import { useGiveawayEntry } from '@/features/cards/giveaways/useGiveawayEntry';
import { isShareable } from '@/features/share/isShareable';
import { Button } from '@/kit/buttons/Button';
import { TopButton } from '@/kit/buttons/TopButton';
import { Card } from '@/kit/cards/Card';
import { StatTiles } from '@/kit/cards/StatTiles';
import { FirstRows } from '@/kit/list/FirstRows';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Row } from '@/kit/rows/Row';
import { EmptyState } from '@/kit/states/EmptyState';
import { SkeletonList } from '@/kit/states/SkeletonList';
import { SubTop } from '@/kit/top/SubTop';
import { useNow } from '@/kit/useNow';
import { LoadFailed } from '@/shell/LoadFailed';
import { ProgramActionScreen } from '@/shell/ProgramActionScreen';
import { toHref } from '@/shell/toHref';
import { usePaneBack } from '@/shell/usePaneBack';

import { GiveawayFacts } from './GiveawayFacts';
import { GiveawayMember } from './GiveawayMember';

const MessageMember = lazyPart(
  async () => (await import('@/features/inbox/tools/MessageMember')).MessageMember,
);

interface GiveawayViewProps {
  communityId: string;
  giveawayId: string;
}

/** A giveaway's own page: members enter here, the team sees who did. */
export function GiveawayView({ communityId, giveawayId }: GiveawayViewProps) {
  const onBack = usePaneBack();
  const entry = useGiveawayEntry(communityId, giveawayId);
  const { g, d, staff, share } = entry;
  const { community, shareItem } = useStrings();
  const now = useNow();
  if (d && !staff) return <GiveawayMember {...{ communityId, d, entry, onBack }} />;
  const running = d && isShareable('giveaway', d.status) && Date.parse(d.endsAt) > now;
  const top = (
    <SubTop
      title={d?.title ?? community.give.kicker}
      subtitle={d?.groupName}
      onBack={onBack}
      right={
        running ? (
          <TopButton kitIcon="shareArrow" label={`${shareItem.share}, ${d.title}`} onPress={share} />
        ) : null
      }
    />
  );
  if (d) return <Team {...{ communityId, d, top }} canEdit={running === true} />;
  return (
    <ProgramActionScreen top={top}>
      {g.error ? (
        <LoadFailed error={g.error} onBack={onBack} onRetry={() => void g.refetch()} />
      ) : (
        <SkeletonList variant="row" count={4} />
      )}
    </ProgramActionScreen>
  );
}

interface TeamProps {
  communityId: string;
  d: GiveawayInfo;
  top: React.ReactNode;
  canEdit: boolean;
}

function Team({ communityId, d, top, canEdit }: TeamProps) {
  const router = useRouter();
  const {
    growth: { giveaway: words },
    community,
  } = useStrings();
  const allowed = useMay(communityId, d.groupId)('posts.manage');
  const mayWrite = useMay(communityId)('inbox.manage');
  /** Winners are told that the team will write to them. */
  function write(position: number) {
    const membershipId = d.winners.find((winner) => winner.position === position)?.membershipId;
    return mayWrite && membershipId ? <MessageMember {...{ communityId, membershipId }} /> : null;
  }
  const edit = () => router.push(toHref(`/community/${communityId}/growth/giveaways/${d.id}/edit`));
  return (
    <ProgramActionScreen
      top={top}
      bar={canEdit && allowed ? <Button kitIcon="pen" title={words.editShort} onPress={edit} /> : null}
    >
      <GiveawayFacts d={d} />
      <StatTiles
        stats={[
          { label: words.entrantsShort, value: String(d.entrantCount) },
          { label: words.entriesShort, value: String(d.totalEntries) },
          { label: words.winnersShort, value: String(d.drawnAt ? d.winners.length : d.winnersCount) },
        ]}
      />
      {d.winners.length ? (
        <Card>
          <GiveawayResultRows winners={d.winners} communityId={communityId} giveawayId={d.id} endOf={write} />
        </Card>
      ) : null}
      {d.entrants.length ? (
        <>
          <SectionLabel text={words.entrants} />
          <FirstRows rows={d.entrants}>
            {(shown) => (
              <Card kind="list" divided>
                {shown.map(({ alias, entries, answer }, at) => (
                  <Row
                    key={`${at} ${alias}`}
                    wrap
                    title={alias}
                    meta={dotted(words.entries(entries), answer)}
                  />
                ))}
              </Card>
            )}
          </FirstRows>
        </>
      ) : (
        <EmptyState
          kitIcon="gift"
          title={words.nobodyYet}
          body={canEdit ? words.nobodyYetBody : community.giveMember.noWinner}
        />
      )}
    </ProgramActionScreen>
  );
}
