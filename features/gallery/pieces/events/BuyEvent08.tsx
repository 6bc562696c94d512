/*
 * Shows a person's place on an event's waitlist: a header, a card with the event and the position,
 * steps telling what comes next, and two small buttons. One record is spread into four pieces that
 * each read their own fields. The position and the steps are separate inputs that this code
 * doesn't compare, so the caller has to keep them consistent. Button and step presses leave
 * through callbacks.
 */
import { StyleSheet, View } from 'react-native';

import { fmt } from '@/core/format/fmt';
import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { buttonOf, type DesignButtons } from '@/kit/design/designProps';
import { DesignSteps, type StepsRecord } from '@/kit/design/DesignSteps';
import { Tag } from '@/kit/marks/Tag';
import { Img } from '@/kit/pictures/Img';
import { Hair } from '@/kit/rows/Hair';
import { Text } from '@/kit/text/Text';
import { SubTop } from '@/kit/top/SubTop';

/**
 * The steps and their callback come from `StepsRecord`; the alert and leave buttons are named in
 * `DesignButtons`.
 */
export interface BuyEvent08Record extends StepsRecord, DesignButtons<'onAlertsOn' | 'onLeaveWaitlist'> {
  subPart?: string;
  onBack?: () => void;
  imageWellLogo?: string | null;
  /** The event's name, its first day and its last. */
  h?: string;
  /**
   * Kept as two values because a translated pattern joins them, which lets each language order and
   * word the range itself.
   */
  mPart1?: string;
  mPart2?: string;
  /** The place in line: "3rd". */
  b?: string;
}

export function BuyEvent08Header({ subPart, onBack }: BuyEvent08Record) {
  const words = useStrings().convEvents.buyEvent08;
  return <SubTop title={words.titleYourTicket} subtitle={fmt(words.subMyTickets, subPart)} onBack={onBack} />;
}

/**
 * The card has two halves split by a hairline: the event above, the waiting below. Without a logo
 * the image is left out altogether, so the text starts at the card's edge with no empty gap. The
 * position arrives as finished text such as '3rd', because ordinals aren't built here.
 */
export function BuyEvent08Card(props: BuyEvent08Record) {
  const { imageWellLogo, h, mPart1, mPart2, b } = props;
  const words = useStrings().convEvents.buyEvent08;
  return (
    <Card>
      <View style={styles.line}>
        {imageWellLogo ? <Img uri={imageWellLogo} style={styles.logo} /> : null}
        <View style={styles.grow}>
          <Text variant="h" numberOfLines={1}>
            {h}
          </Text>
          <Text variant="m" numberOfLines={1}>
            {fmt(words.mFri0, mPart1, mPart2)}
          </Text>
        </View>
      </View>
      <View style={styles.across}>
        <Hair />
      </View>
      <View style={styles.ends}>
        <Tag label={words.tagOnTheWaitlist} tone="gold" />
        <Text variant="m" numberOfLines={1}>
          <Text weight="bold">{b}</Text> {words.mInLine}
        </Text>
      </View>
      <Text variant="m">{words.mYouDonTHave}</Text>
    </Card>
  );
}

/**
 * The title is translated here, while the steps pass through untouched, including when they are
 * undefined.
 */
export const BuyEvent08Section1 = ({ steps, onStep }: BuyEvent08Record) => (
  <DesignSteps title={useStrings().convEvents.buyEvent08.sectionWhereYouAre} steps={steps} onStep={onStep} />
);

/**
 * Both buttons use the mini size and differ in tone. They stand at opposite ends of the row, and
 * what `buttonOf` returns is spread last, so it can override the fixed props.
 */
export function BuyEvent08Block4(props: BuyEvent08Record) {
  const words = useStrings().convEvents.buyEvent08;
  return (
    <View style={styles.ends}>
      <Button
        title={words.actionAlertsOn}
        variant="mini"
        miniTone="w"
        kitIcon="bell"
        {...buttonOf(props, 'onAlertsOn')}
      />
      <Button
        title={words.actionLeaveWaitlist}
        variant="mini"
        miniTone="d"
        {...buttonOf(props, 'onLeaveWaitlist')}
      />
    </View>
  );
}

/** A place on the waitlist. */
export const BuyEvent08 = (record: BuyEvent08Record) => (
  <>
    <BuyEvent08Header {...record} />
    <BuyEvent08Card {...record} />
    <BuyEvent08Section1 {...record} />
    <BuyEvent08Block4 {...record} />
  </>
);

/**
 * Sample place in line. '3rd' agrees with the step that says two people are ahead, and the states
 * run in order from done through now to next.
 */
export const buyEvent08Demo: BuyEvent08Record = {
  subPart: 'Still Waters',
  imageWellLogo: 'communities/riverside.webp',
  h: 'Winter retreat',
  mPart1: '12',
  mPart2: 'Sun 14 Dec',
  b: '3rd',
  steps: [
    { title: 'Joined the waitlist', meta: '2 Nov, 9:40 pm', state: 'done' },
    { title: 'Waiting for a seat', meta: '2 people are ahead of you', state: 'now' },
    { title: 'Pay for your seat', meta: 'You get about a day to pay ₹15,000', state: 'next' },
  ],
};

/**
 * `across` has a negative margin of 16 on both sides, making the hairline 32 points wider than the
 * content around it. It has to follow the card's side padding if that changes. `ends` is shared by
 * the position line and the buttons.
 */
const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  logo: { width: 46, height: 46, borderRadius: 14 },
  grow: { flex: 1, minWidth: 0 },
  across: { marginHorizontal: -16 },
  ends: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 12 },
});
