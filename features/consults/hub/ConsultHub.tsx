/*
 * Lays out a community's consult page: chat, written reports and calls, in an order set by its
 * niche. Settings, report types and, for members, the wallet are fetched separately, and the
 * offers are worked out anew from them on each render. Settings come first: until they arrive the
 * page shows only its loading state. Presses go through start, leave and orderReport, which choose
 * between a running chat, the intake gate, an order form and a request. Staff get their queues
 * above the same offers, while members get their own reports, calls and chats below them.
 */
import { useQuery } from '@tanstack/react-query';
import { useRouter } from 'expo-router';
import { View } from 'react-native';

import { CHAT_LENGTHS } from '@/contract/agreed/waits';
import type { NicheKey } from '@/contract/niche';
import { rupees } from '@/core/format/rupees';
import { useStrings } from '@/core/locale/useStrings';
import { Awaited, Together } from '@/core/paint/Together';
import { consultSettingsQuery, reportTypesQuery } from '@/core/queries/consults';
import { creditsQuery } from '@/core/queries/me';
import { useScreenPoll } from '@/core/realtime/polling';
import { useIntakeGate } from '@/features/intake/useIntakeGate';
import { isShareable } from '@/features/share/isShareable';
import { useShareItem } from '@/features/share/useShareItem';
import { TopButton } from '@/kit/buttons/TopButton';
import { Screen } from '@/kit/page/Screen';
import { Stack } from '@/kit/page/Stack';
import { EmptyState } from '@/kit/states/EmptyState';
import { PageLoad } from '@/kit/states/PageLoad';
import { SkeletonDetail } from '@/kit/states/SkeletonDetail';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { gap } from '@/kit/theme/sizes';
import { useTheme } from '@/kit/theme/useTheme';
import { SubTop } from '@/kit/top/SubTop';
import { goBack } from '@/shell/goBack';
import { toHref } from '@/shell/toHref';

import { ReaderCard } from '../cards/ReaderCard';
import { InRow, RowsCard } from '../cards/rows';
import { prepaidMinutesFor } from '../billing';
import { consultModeFor } from '../consultMode';
import { consultHref } from '../consultHrefs';
import { firstName } from '../consultWords';
import { leaveRequest } from '../leaveRequest';
import { Section } from '../pieces/Section';
import { MyReports } from '../reports/MyReports';
import { AvailableCard } from '../queue/AvailableCard';
import { BookedCalls } from '../queue/BookedCalls';
import { LeftRequests } from '../queue/LeftRequests';
import { LiveChats } from '../queue/LiveChats';
import { StaffPlaces } from '../queue/StaffPlaces';
import { ChatCard } from './ChatCard';
import { MyCalls, MyChats } from './mine';

interface ConsultHubProps {
  communityId: string;
  /**
   * Null or undefined, as while the community is still loading, gives the order that leads with
   * chat.
   */
  niche: NicheKey | null | undefined;
  isStaff: boolean;
}

/** What a community is known for comes first. */
const ORDER = {
  chat: ['chat', 'written', 'calls'],
  written: ['written', 'chat', 'calls'],
  calls: ['calls', 'chat', 'written'],
} as const;

/** The ways to a creator's time: a live chat, a written report, a call. */
export function ConsultHub({ communityId, niche, isStaff }: ConsultHubProps) {
  const mode = consultModeFor(niche);
  const router = useRouter();
  const { c } = useTheme();
  const {
    convConsult,
    nicheA: { consult },
    community,
  } = useStrings();
  const words = convConsult.chat;
  // Asked for again every 30 seconds, since the creator's presence and the member's live chat can
  // change while the page is open.
  const settings = useQuery({
    ...consultSettingsQuery(communityId),
    refetchInterval: useScreenPoll(30_000),
  });
  const types = useQuery({ ...reportTypesQuery(communityId), staleTime: 60_000 });
  // Staff don't pay, so their wallet is not fetched. Their balance stays undefined, which also
  // keeps the low mark off.
  const wallet = useQuery({ ...creditsQuery(), enabled: !isStaff });
  const gate = useIntakeGate(communityId, [{ ownerType: 'consult', ownerId: communityId }]);
  const share = useShareItem(communityId);
  const s = settings.data;
  const first = s ? firstName(s.creator.name) : '';
  // Archived types are not offered. The list is empty while loading too, so whatever treats it as
  // "no reports" must look at isLoading as well.
  const reports = types.data?.filter(({ archivedAt }) => !archivedAt) ?? [];
  // What the shortest paid chat costs: at 25 credits a minute and at least 5 minutes, 125 credits.
  const leastCredits = s ? s.chatRateCredits * s.minMinutes : 0;
  const balance = wallet.data?.balance;
  // True when the free time covers the shortest length on offer, leaving no minutes to prepay.
  // Such a chat needs no credits, so an empty wallet must not hold it back.
  const isFree = s !== undefined && prepaidMinutesFor(CHAT_LENGTHS[0], s.freeSeconds, s.minMinutes) === 0;
  // Only a community that leads with written reports sends members to one in place of a chat, and
  // then to the first of the list. It stays undefined if there are none, and leave falls back to a
  // request.
  const writtenType = mode === 'written' ? reports[0] : undefined;

  const go = (page: string) => router.push(consultHref(communityId, page));
  // The query travels inside the page part, so the link ends in /consult/start?reportTypeId= and
  // the id.
  const orderReport = (typeId: string) => go(`start?reportTypeId=${typeId}`);
  // A running chat is opened by its id at once, without the intake questions, which belong to a
  // new chat. Otherwise the start page opens only when the gate lets the member through. Adding
  // credits takes this way too, and the card offers that only when no chat is running.
  function start() {
    if (s?.myLiveSessionId) go(s.myLiveSessionId);
    else gate.run(() => go('start'), { step: 1, of: 2 });
  }
  // Must follow the same condition as inWriting below, or the button's title would promise
  // something else than what the press does.
  function leave() {
    if (writtenType) orderReport(writtenType.id);
    else void leaveRequest(communityId, router, consult.requestLeft);
  }

  // The order is taken apart here so that the page can place the offers by rank; each mode names
  // all three exactly once.
  const [leading, second, third] = ORDER[mode];
  // A chat needs to be switched on and to have a price; a rate of 0 counts as not offered.
  const offered = s !== undefined && s.enabled && s.chatRatePaise > 0;
  // An unknown balance is not low: while the wallet loads, the member sees the start button rather
  // than a warning that may prove wrong.
  const chat = s && (
    <ChatCard
      s={s}
      staff={isStaff}
      low={!isFree && balance !== undefined && balance < leastCredits}
      inWriting={writtenType !== undefined}
      onStart={start}
      onTopUp={start}
      onLeave={leave}
    />
  );
  // Each way is built whether or not it leads, and is null where there is nothing to offer. A
  // leading chat goes without a heading, and elsewhere it gets one. The empty state, with its way
  // to a direct message, shows to members only, and only once the report types have loaded and
  // there is no chat, report or call; without the loading check it would flash up before the
  // reports.
  const offers = s && {
    chat: offered ? (
      leading === 'chat' ? (
        chat
      ) : (
        <Section text={words.inChat}>{chat}</Section>
      )
    ) : reports.length === 0 && !types.isLoading && !s.call && !isStaff ? (
      <EmptyState
        kitIcon="chat"
        title={words.notOffered}
        action={words.write(first)}
        onAction={() => router.push(toHref(`/community/${communityId}/dm`))}
      />
    ) : null,
    written:
      reports.length > 0 ? (
        <Section
          text={words.reports}
          {...(!isStaff && {
            action: words.all,
            // One niche has its full list on another page; the rows themselves open the same order
            // form in both cases.
            onAction: () => go(niche === 'arts_crafts' ? 'reviews' : 'reports'),
          })}
        >
          <RowsCard>
            {reports.map(({ id, title, description, dueHours, pricePaise }) => (
              <InRow
                key={id}
                icon="receipt"
                title={`${title} · ${rupees(pricePaise)}`}
                meta={community.buy.consult.reportLine(description?.trim() ?? '', dueHours)}
                onPress={() => orderReport(id)}
              />
            ))}
          </RowsCard>
        </Section>
      ) : null,
    calls: s.call ? (
      <Section text={words.call}>
        <RowsCard>
          <InRow
            icon="phone"
            title={words.callMeta(s.call.durationMinutes, rupees(s.call.pricePaise))}
            onPress={() =>
              router.push(toHref(`/community/${communityId}/events/book?type=${s.call?.bookingTypeId}`))
            }
          />
        </RowsCard>
      </Section>
    ) : null,
  };

  // The reader's card stands outside Together, so it need not wait for the report types. The
  // sections stand inside, as a late list of reports would otherwise push the ones below it down.
  return (
    <Screen
      bar={
        <SubTop
          title={s ? words.title(first) : ''}
          onBack={() => goBack(router, toHref('/(app)/(tabs)/community'))}
          right={
            share && s && isShareable('consult', s.enabled) ? (
              <TopButton
                kitIcon="shareArrow"
                label={words.share}
                onPress={() =>
                  void share({ slug: 'consult', id: communityId, title: words.shareTitle(s.creator.name) })
                }
              />
            ) : null
          }
        />
      }
    >
      <View style={{ height: 12 }} />
      {s && offers ? (
        <Stack>
          <ReaderCard s={s} />
          <Together due skeleton={<SkeletonDetail cover={false} />}>
            {types.isLoading ? <Awaited /> : null}
            <Stack>
              {isStaff ? <AvailableCard communityId={communityId} /> : null}
              {isStaff ? <LiveChats communityId={communityId} /> : null}
              {isStaff ? <LeftRequests communityId={communityId} /> : null}
              {isStaff ? <BookedCalls communityId={communityId} /> : null}
              {isStaff ? <StaffPlaces communityId={communityId} settings="setup" /> : null}
              {offers[leading]}
              {offers[second]}
              {offers[third]}
              {isStaff ? null : (
                // A gap, unlike a stack's margins, leaves no room for a part without anything in it.
                <View style={{ gap: gap.block }}>
                  <MyReports communityId={communityId} />
                  <MyCalls communityId={communityId} />
                  <MyChats communityId={communityId} />
                </View>
              )}
              {mode === 'chat' ? (
                <Text style={[typeStyle('caption'), { color: c.ink3, textAlign: 'center', marginTop: 8 }]}>
                  {consult.guidance}
                </Text>
              ) : null}
            </Stack>
          </Together>
        </Stack>
      ) : (
        <PageLoad query={settings} communityId={communityId} />
      )}
    </Screen>
  );
}
