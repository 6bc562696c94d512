/*
 * Lists a community's live sessions on one page: the next one large, those after it as rows, then
 * the ones that ended lately. All three parts come from a single read, split by the current time.
 * What useLiveDress returns for the niche sets the title, the look of the rows and whether a
 * notice stands at the foot. The loading, failed and empty states take the place of the large
 * card, so ended sessions can still follow below them.
 */
import { useQuery } from '@tanstack/react-query';
import { StyleSheet, View } from 'react-native';

import type { LiveSession } from '@/contract/live';
import type { NicheKey } from '@/contract/niche';
import { byText } from '@/core/format/byText';
import { useStrings } from '@/core/locale/useStrings';
import { useWarmRouter } from '@/core/prefetch/usePrefetch';
import { communityQuery } from '@/core/queries/community';
import { liveFormHref } from '@/features/events/liveForm';
import { useLiveSessions } from '@/features/live/liveReads';
import { upcomingLive } from '@/features/live/upcomingLive';
import { CourseSebiNote } from '@/features/posts/notices/CourseSebiNote';
import { Card } from '@/kit/cards/Card';
import { Row } from '@/kit/rows/Row';
import { ListState } from '@/kit/states/ListState';
import { Text } from '@/kit/text/Text';
import type { TileTone } from '@/kit/theme/tileTones';
import { useNow } from '@/kit/useNow';
import { publicAssetUrl } from '@/media/publicAssetUrl';

import { hubStyles } from '../cards/hubStyles';
import { RichTile } from '../cards/RichTile';
import { SectionHead } from '../cards/SectionHead';
import { EmptyPlace } from '../places/EmptyPlace';
import { PlaceFrame } from '../places/PlaceFrame';
import { LiveFeature } from './LiveFeature';
import { weekdayAndDate } from './liveWords';
import { MonthTile } from './MonthTile';
import { NextRow } from './NextRow';
import { useLiveDress } from './useLiveDress';

/**
 * Thirty days in milliseconds: 30 × 86,400,000.
 */
const KEPT_MS = 2_592_000_000;

/**
 * Latest end first. With `now` on day 40, an end on day 11 stays, and one exactly thirty days back
 * falls out. An ended session without an end time is kept whatever its age, as there is nothing to
 * measure it by.
 */
const recentlyEnded = (sessions: readonly LiveSession[], now: number) =>
  sessions
    .filter(({ status, endedAt }) => status === 'ended' && (!endedAt || Date.parse(endedAt) > now - KEPT_MS))
    .toSorted((a, b) => byText(b.endedAt ?? '', a.endedAt ?? ''));

interface DressedLiveListProps {
  sessions: readonly LiveSession[];
  tones: readonly TileTone[];
  onOpen: (session: LiveSession) => void;
}

/**
 * Tones go round by position: with three of them the fourth row has the first again. With an empty
 * list `at % 0` is NaN, the lookup finds nothing, and violet is used.
 */
const DressedLiveList = ({ sessions, tones, onOpen }: DressedLiveListProps) =>
  sessions.map((s, at) => (
    <NextRow
      key={s.id}
      s={s}
      photo={null}
      dateFirst={false}
      leading={<MonthTile iso={s.scheduledAt ?? s.createdAt} tone={tones[at % tones.length] ?? 'violet'} />}
      onOpen={() => onOpen(s)}
    />
  ));

interface HubLivePageProps {
  communityId: string;
  communityName: string;
  niche: NicheKey | null;
  creator: boolean;
  onBack: () => void;
}

function LiveListPage({
  communityId,
  communityName,
  niche,
  creator,
  onBack,
  onSchedule,
}: HubLivePageProps & { onSchedule: () => void }) {
  const router = useWarmRouter();
  const { hubLive } = useStrings();
  // One clock for the whole render: the coming sessions, the thirty-day cut and the large card all
  // measure from it, so they cannot disagree about a session on the edge.
  const now = useNow();
  const dress = useLiveDress(niche, communityId);
  const read = useLiveSessions(communityId);
  // Only the plain rows use the creator's picture; dressed ones pass null and lead with a month
  // tile.
  const photo = publicAssetUrl(useQuery(communityQuery(communityId)).data?.creatorAvatarKey);
  // With nothing coming, `lead` is undefined, and that alone switches between the large card and
  // ListState and takes the create button off the frame.
  const [lead, ...later] = upcomingLive(read.data, now);
  const ended = recentlyEnded(read.data ?? [], now);
  // Null for anyone but a creator. With a lead it goes to the frame, without one to the empty
  // place, where a line of text is added to it.
  const schedule = creator ? { title: hubLive.schedule, onPress: onSchedule } : null;
  // All three parts of the page open a session by the same address, whatever its status.
  const open = ({ id }: LiveSession) =>
    router.push({
      pathname: '/(app)/community/[id]/live/[sessionId]',
      params: { id: communityId, sessionId: id },
    });
  // ListState is drawn only without a lead, so a refresh that fails leaves the sessions already
  // read in sight.
  return (
    <PlaceFrame
      title={dress.title ?? hubLive.title}
      communityName={communityName}
      onBack={onBack}
      onRefresh={() => void read.refetch()}
      create={lead ? schedule : null}
    >
      {dress.purpose ? (
        <Text variant="purpose" style={styles.purpose}>
          {dress.purpose}
        </Text>
      ) : null}
      {lead ? (
        <LiveFeature
          s={lead}
          communityId={communityId}
          now={now}
          cover={dress.cover}
          onOpen={() => open(lead)}
        />
      ) : (
        <ListState
          query={read}
          empty={
            <EmptyPlace
              place="live"
              communityId={communityId}
              communityName={communityName}
              title={hubLive.emptyTitle}
              add={schedule && { ...schedule, body: hubLive.creatorBody }}
            />
          }
        />
      )}
      {later.length > 0 ? (
        <View style={[hubStyles.block, styles.apart]}>
          <SectionHead title={hubLive.next} />
          <Card kind="list">
            {dress.list ? (
              <DressedLiveList sessions={later} tones={dress.tones ?? []} onOpen={open} />
            ) : (
              later.map((s) => <NextRow key={s.id} s={s} photo={photo} dateFirst onOpen={() => open(s)} />)
            )}
          </Card>
        </View>
      ) : null}
      {ended.length > 0 ? (
        <View style={[hubStyles.block, styles.apart]}>
          <SectionHead title={hubLive.recent} />
          <Card kind="list">
            {ended.map((s) => (
              <Row
                key={s.id}
                chevron
                leading={<RichTile kind="live" size={44} muted />}
                title={s.title}
                meta={s.endedAt ? weekdayAndDate(s.endedAt) : hubLive.ended}
                onPress={() => open(s)}
              />
            ))}
          </Card>
        </View>
      ) : null}
      {dress.sebi ? <CourseSebiNote communityId={communityId} niche={niche} /> : null}
    </PlaceFrame>
  );
}

/**
 * Supplies the one thing the list leaves to its caller, which is where scheduling leads.
 */
export function HubLivePage(props: HubLivePageProps) {
  const router = useWarmRouter();
  return <LiveListPage {...props} onSchedule={() => router.push(liveFormHref(props.communityId))} />;
}

const styles = StyleSheet.create({
  purpose: { paddingHorizontal: 6 },
  apart: { marginTop: 10 },
});
