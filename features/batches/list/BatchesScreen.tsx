/*
 * Shows the batches of a community in one of two layouts. Members on a phone who have something to
 * see get a page that suits the community's niche: cohorts, dance batches or the plain list.
 * Everybody else, including those who run the batches, gets the general screen, which also covers
 * loading and the empty state. Both layouts draw on the same sorted list and the same title, and
 * the right to manage courses decides what is listed and whether something can be created.
 */
import { useRouter } from 'expo-router';

import { useDay } from '@/core/clock/useTimely';
import { useCommunity } from '@/core/communities/useCommunity';
import { useCurrent } from '@/core/communities/useCurrent';
import { useMay } from '@/core/communities/useMay';
import { useMine } from '@/core/communities/useMine';
import { useStrings } from '@/core/locale/useStrings';
import { CoursePageFrame } from '@/features/courses/frame/CoursePageFrame';
import { PagePurpose } from '@/features/courses/frame/captions';
import { useWideKind } from '@/kit/layout/windowKind';
import { PurposeLine } from '@/kit/page/PurposeLine';
import { Screen } from '@/kit/page/Screen';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Stack } from '@/kit/page/Stack';
import { EmptyState } from '@/kit/states/EmptyState';
import { ListState } from '@/kit/states/ListState';
import { SkeletonList } from '@/kit/states/SkeletonList';
import { useCommunityTheme } from '@/kit/theme/useCommunityTheme';
import { SubTop } from '@/kit/top/SubTop';
import { useAskCreator } from '@/shell/communities/useAskCreator';
import { goBack } from '@/shell/goBack';
import { batchWordFor } from '@/shell/niche/nicheDefaults';
import { useNicheHubLabels } from '@/shell/niche/nicheHub';
import { toHref } from '@/shell/toHref';
import { useCrumb } from '@/shell/tools/useCrumb';

import { useBatches } from '../batchReads';
import { listedBatches } from '../weeks';
import { BatchesPhoneList, BatchList } from './BatchRows';
import { CohortsPhoneList } from './CohortsPhoneList';
import { DanceBatchesList } from './DanceBatchesList';
import { firstWithTitle } from './splitBatches';

/** A community's batches: mine, and those that can be joined. */
export function BatchesScreen({ communityId }: { communityId: string }) {
  const router = useRouter();
  const { batches: words, nicheB, hubUi, polishR } = useStrings();
  const { data: community } = useCommunity(communityId);
  useCommunityTheme(community);
  const { current } = useCurrent();
  const query = useBatches(communityId);
  const isPhone = useWideKind() === 'phone';
  // Decides more than the button: it also widens the list to finished batches, turns off joining
  // and changes the words of the empty state.
  const runs = useMay(communityId)('courses.manage');
  const niche = community?.niche;
  // Falls back while the community is loading, down to an empty text, so the title bar and the
  // sentences below never get undefined.
  const name = community?.name ?? current?.name ?? '';
  const word = batchWordFor(niche);
  const own = words.word[word];
  // A label that the niche sets for this page goes first; the title that fits the word for a batch
  // is the fallback.
  const title = useNicheHubLabels(niche)('batches') ?? own.listTitle;
  const crumb = useCrumb(name, hubUi.sub);
  // Also for a moderator who manages classes, and may find no other way to begin one.
  const create = () => router.push(toHref(`/community/${communityId}/batches/new`));
  const mine = useMine(communityId);
  const creatorName = mine?.creatorName ?? name;
  const first = firstWithTitle(creatorName);
  const ask = useAskCreator(communityId, creatorName);
  const now = useDay();
  // Empty while the batches load, which leads to the ListState at the end. For members, finished
  // batches in which they have no place are left out, so this can be empty even when the community
  // has batches.
  const list = listedBatches(query.data ?? [], runs, now);
  const subtitle = nicheB.batch.book(name);
  const back = () => goBack(router, toHref(`/community/${communityId}`));

  // All hooks stand above this return, because React needs the same ones on each render and the
  // condition changes once the batches arrive.
  if (isPhone && !runs && list.length > 0) {
    // Checked before the niche, so a music and dance community that speaks of cohorts gets the
    // cohort page. That page is given the title itself, hence the empty one in the bar.
    const isCohort = word === 'cohort';
    // One batch whose next class is on Google Meet is enough for the sentence that fits it;
    // batches without a next class do not count.
    const usesMeet = list.some(({ nextSession }) => nextSession?.meetingApp === 'google_meet');
    return (
      <CoursePageFrame
        header={
          <SubTop title={isCohort ? '' : title} subtitle={isCohort ? undefined : subtitle} onBack={back} />
        }
      >
        {isCohort ? (
          <CohortsPhoneList
            communityId={communityId}
            batches={list}
            niche={niche}
            title={title}
            subtitle={subtitle}
          />
        ) : niche === 'music_dance' ? (
          <DanceBatchesList communityId={communityId} batches={list} />
        ) : (
          <PagePurpose text={usesMeet ? nicheB.batch.purpose(first) : nicheB.batch.purposeOther(first)} />
        )}
        {!isCohort && niche !== 'music_dance' ? (
          <BatchesPhoneList communityId={communityId} batches={list} />
        ) : null}
      </CoursePageFrame>
    );
  }
  // Both filters keep the order of the list, so each group still begins with the batches that have
  // a class to come. The headings follow the phone list: open batches get one only below mine.
  const yours = list.filter(({ myPlaceCount }) => myPlaceCount > 0);
  const open = list.filter(({ myPlaceCount }) => myPlaceCount === 0);
  // The button to create appears only above a filled list, since the empty state brings its own.
  // Members find a way to ask the creator there instead.
  return (
    <Screen
      bar={<SubTop title={title} subtitle={isPhone && !runs ? subtitle : crumb} onBack={back} />}
      create={runs && list.length > 0 ? { title: own.newItem, onPress: create } : null}
      style={{ paddingTop: 12 }}
    >
      {list.length > 0 ? (
        <Stack>
          {yours.length > 0 ? <SectionLabel first text={words.yours} /> : null}
          {yours.length > 0 ? <BatchList communityId={communityId} batches={yours} /> : null}
          {yours.length > 0 && open.length > 0 ? <SectionLabel text={words.open} /> : null}
          {open.length > 0 ? <BatchList joins={!runs} communityId={communityId} batches={open} /> : null}
        </Stack>
      ) : (
        <ListState
          query={query}
          skeleton={<SkeletonList count={3} />}
          empty={
            <Stack>
              {runs ? null : <PurposeLine text={polishR.batchesPurpose(first)} />}
              <EmptyState
                icon="calendar"
                title={own.emptyTitle}
                body={runs ? words.emptyCreator : words.emptyBody}
                action={runs ? own.newItem : ask.label}
                onAction={runs ? create : ask.onPress}
              />
            </Stack>
          }
        />
      )}
    </Screen>
  );
}
