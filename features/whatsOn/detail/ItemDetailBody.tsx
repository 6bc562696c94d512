/*
 * Lays out an item's page from two sources: the card, which is there from the start, and the
 * detail, which may come later. What the card can tell is drawn at once, and the description,
 * steps and further items join in when the detail arrives. Each section with a heading is left out
 * whole when its list is empty, so no heading stands alone. Further items reuse the list's open
 * and press-in actions.
 */
import { StyleSheet, View } from 'react-native';

import type { WhatsOnCard, WhatsOnDetail } from '@/contract/whatsOn';
import { useStrings } from '@/core/locale/useStrings';
import { useWarmRouter } from '@/core/prefetch/usePrefetch';
import { itineraryDay } from '@/features/events/trip-look/itinerary';
import { Card } from '@/kit/cards/Card';
import { ChipRow } from '@/kit/choices/ChipRow';
import { LiveBadge } from '@/kit/marks/LiveBadge';
import { Logo } from '@/kit/marks/Logo';
import { SectionHead } from '@/kit/page/SectionHead';
import { Img } from '@/kit/pictures/Img';
import { Row } from '@/kit/rows/Row';
import { type StepItem, StepLine } from '@/kit/rows/StepLine';
import { detailsPlain } from '@/kit/richText/details';
import { Text } from '@/kit/text/Text';
import { InCommunityColour } from '@/shell/communities/InCommunityColour';
import { byCode } from '@/strings/byCode';
import { capitalised } from '@/strings/capitalised';

import { EventAvatar, EventRow } from '../cards/EventRow';
import type { WhatsOnCardActions } from '../cards/WhatsOnCardActions';
import { RatingLine } from '../cards/WhoRow';
import { communityPageHref } from '../itemHref';
import { useTopicWord } from '../useTopicWord';
import { woImg } from '../woImg';
import { noneTaken } from '../words/seatsWords';
import { useWords } from '../words/useWords';
import { timeLine } from '../words/whenWords';
import { shownName, type Words } from '../words/Words';
import { CheckList, FactChip } from './detailBlocks';
import { autoSummary, whatYouGet } from './detailWords';
import { ItemFacts } from './ItemFacts';

interface ItemDetailBodyProps {
  card: WhatsOnCard;
  /** Missing until it has been read. */
  detail?: WhatsOnDetail;
  /**
   * Just the open and press-in actions are used here, for the rows of further items.
   */
  actions: WhatsOnCardActions;
}

/**
 * Small facts in a row, each shown if it is known: seats left, the crowd, the kind and the topic.
 * The topic is left out when the niche is "other".
 */
function Chips({ card, detail }: Omit<ItemDetailBodyProps, 'actions'>) {
  const { whatsOn, event } = useStrings();
  const topicWord = useTopicWord();
  const {
    seats,
    community: { niche },
  } = card;
  // The detail's count is preferred once it is read. Until then the card's count serves, unless it
  // is zero, which would make a poor chip.
  const crowd = detail?.going ?? (card.count?.n ? card.count : null);
  const kind = byCode(whatsOn.kindWord, card.subKind);
  // Seats are shown when there is a capacity, the card is not locked and at least one seat is
  // gone. With 10 or fewer left the chip turns hot: 10 of 50 does, 11 of 50 does not.
  return (
    <ChipRow wrap>
      {seats?.capacity && !card.locked && !noneTaken(card) ? (
        <FactChip
          strong={String(seats.left)}
          rest={event.ofLeft(seats.unit, seats.capacity)}
          hot={seats.left <= 10}
        />
      ) : null}
      {crowd && (
        <FactChip strong={String(crowd.n)} rest={byCode(whatsOn.goingWord, crowd.label) ?? crowd.label} />
      )}
      {kind && <FactChip strong={kind} />}
      {niche !== 'other' && <FactChip strong={topicWord(niche)} />}
    </ChipRow>
  );
}

/**
 * Two rows, the creator and the community, each leading to its own page.
 */
function Hosts({ card }: { card: WhatsOnCard }) {
  const words = useStrings().whatsOn;
  const router = useWarmRouter();
  const { creator, community } = card;
  // The handle is encoded since it becomes part of a path. A creator without one leads to the
  // community's page instead, asked for as not joined whatever the membership; the row below
  // passes the real membership.
  const creatorHref = creator.handle
    ? `/(app)/discover/creator/${encodeURIComponent(creator.handle)}`
    : communityPageHref({ ...community, joined: false });
  return (
    <Card kind="list" divided>
      <Row
        chevron
        leading={<EventAvatar card={card} />}
        title={shownName(card)}
        meta={creator.rating ? <RatingLine card={card} /> : words.host}
        onPress={() => router.push(creatorHref)}
      />
      <Row
        chevron
        leading={<Logo size={40} name={community.name} uri={woImg(community.avatarKey)} of={community} />}
        title={community.name}
        meta={community.joined ? words.youAreIn : words.seeCommunity}
        onPress={() => router.push(communityPageHref(community))}
      />
    </Card>
  );
}

/**
 * Lessons win over the itinerary, which is used when there are no lessons. With neither, or before
 * the detail is read, the list is empty and the section is not drawn. The heading chosen in the
 * body tests the lessons too, so the two choices must stay in step.
 */
function stepsOf(words: Words, detail: WhatsOnDetail | undefined): StepItem[] {
  // A lesson with no minutes, or zero, gets no length beside its title.
  const lessons =
    detail?.lessons.map(({ title, minutes }) => ({ title, meta: minutes ? words.mins(minutes) : null })) ??
    [];
  const steps =
    lessons.length > 0 ? lessons : (detail?.itinerary.map((line) => ({ title: itineraryDay(line) })) ?? []);
  // All steps get the same state, as this is an outline of what is to come and not a record of
  // progress.
  return steps.map((step) => ({ ...step, state: 'next', oneLine: true }));
}

/** All about an item, in the colours of its community. */
export function ItemDetailBody({ card, detail, actions }: ItemDetailBodyProps) {
  const strings = useStrings();
  const { words, hindi } = useWords();
  const picture = woImg(card.imageKey);
  // For jobs and deals the subtitle says more than a time does, so it takes the line under the
  // title if there is one.
  const isOffer = card.type === 'jobs' || card.type === 'deals';
  // The badge says that it is live.
  const timed = card.live ? { ...card, live: false, startsAt: null } : card;
  // The time is worded from the altered copy, while the badge below still asks the card itself.
  // Passing the card here would tell a live item's state twice.
  const line = (isOffer && card.subtitle) || timeLine(words, timed, hindi);
  const gets = whatYouGet(words, card, detail, hindi);
  const steps = stepsOf(words, detail);
  // The summary made from the card waits for the detail as well. Shown earlier, it would be
  // swapped for the real description a moment later.
  return (
    <InCommunityColour theme={card.community.theme}>
      <View style={styles.blocks}>
        {picture ? <Img uri={picture} w={608} h={304} style={styles.picture} /> : null}
        <View style={styles.head}>
          {card.live && <LiveBadge label={words.live} />}
          <Text role="heading" variant="heading">
            {card.title}
          </Text>
          {line ? <Text variant="purpose">{capitalised(line)}</Text> : null}
        </View>
        <Chips card={card} detail={detail} />
        <ItemFacts card={card} detail={detail} />
        {detail && (
          <Card>
            <Text>{detailsPlain(detail.description) || autoSummary(strings, card, hindi)}</Text>
          </Card>
        )}
        <Hosts card={card} />
      </View>
      {gets.length > 0 && <SectionHead title={words.whatYouGet} />}
      {gets.length > 0 && <CheckList items={gets} />}
      {steps.length > 0 && <SectionHead title={detail?.lessons.length ? words.lessons : words.dayByDay} />}
      {steps.length > 0 && (
        <Card>
          <StepLine steps={steps} flushEnd />
        </Card>
      )}
      {detail?.more.length ? (
        <>
          <SectionHead title={words.moreFrom(card.community.name)} />
          <Card kind="list" divided>
            {detail.more.map((each) => (
              <EventRow key={each.key} card={each} onOpen={actions.onOpen} onPressIn={actions.onPressIn} />
            ))}
          </Card>
        </>
      ) : null}
    </InCommunityColour>
  );
}

/**
 * The aspect ratio of 2 matches the 608 by 304 asked of the picture, so changing one means
 * changing the other.
 */
const styles = StyleSheet.create({
  blocks: { gap: 12, paddingTop: 8 },
  picture: { width: '100%', aspectRatio: 2, borderRadius: 24 },
  head: { gap: 4, marginHorizontal: 4 },
});
