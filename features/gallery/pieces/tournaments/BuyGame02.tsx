/*
 * Lays out a community's tournaments page: a header, a purpose text, a switch between upcoming and
 * past, two tournament cards and a note. Both cards go through one shared card, which fixes the
 * order of tags, title, schedule, bar and foot; each caller supplies its own top line and button.
 * The record carries the two tournaments side by side, the second one's fields ending in 2. No
 * state is kept here, so the chosen segment and the presses are the caller's to handle.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { fmt } from '@/core/format/fmt';
import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { Note } from '@/kit/cards/Note';
import { Segmented } from '@/kit/choices/Segmented';
import { buttonOf, type DesignButtons } from '@/kit/design/designProps';
import { ProgressBar } from '@/kit/figures/ProgressBar';
import { Tag } from '@/kit/marks/Tag';
import { purposeBlock } from '@/kit/page/purposeBlocks';
import { PurposeLine } from '@/kit/page/PurposeLine';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { font } from '@/kit/theme/font';
import { useTheme } from '@/kit/theme/useTheme';
import { SubTop } from '@/kit/top/SubTop';

export interface BuyGame02Record extends DesignButtons<'onRegister' | 'onMySquad'> {
  subPart?: string;
  onBack?: () => void;
  upcomingCount?: number;
  pastCount?: number;
  /**
   * 0 for upcoming, 1 for past; it counts as 0 when missing.
   */
  seg?: number;
  onSeg?: (seg: number) => void;

  /** A tournament to register for: what it costs, and what there is to win. */
  tag: string;
  prize?: string;
  title?: string;
  /** The game and how it is played, the day, what parts it from the time, and the time. */
  game?: string;
  day?: string;
  /**
   * Follows the day without a space, so a comma sits right after the date.
   */
  separator?: string;
  time?: string;
  /** "3 of 16", and the word after it. */
  squads?: string;
  squadsWord?: string;
  /** The share of squads that have registered, from 0 to 1. */
  barValue: number;
  register: string;

  /** A tournament that the member plays in. */
  tag2: string;
  status2: string;
  title2?: string;
  game2?: string;
  day2?: string;
  separator2?: string;
  time2?: string;
  /** Who gives the prize. */
  sponsor2?: string;
  squads2?: string;
  squadsWord2?: string;
  /**
   * The bar of the second tournament, on the same scale of 0 to 1. It is not worked out from
   * squads2, so both must be changed together: 1 of 16 is 0.0625, given as 0.06 in the demo.
   */
  barValue2: number;
  mySquad: string;
}

const useWords = () => useStrings().convNiche.buyGame02;

export function BuyGame02Header({ subPart, onBack }: BuyGame02Record) {
  const words = useWords();
  return <SubTop title={words.titleTournaments} subtitle={fmt(words.subBookBuy, subPart)} onBack={onBack} />;
}

export const BuyGame02Purpose = () => <PurposeLine text={useWords().purposeRegisterYourSquad} />;
// Runs once on loading the module, so the component has to be defined above this line.
purposeBlock(BuyGame02Purpose);

/**
 * Segmented works with text keys while the record holds a number, so the value is turned into text
 * on the way in and back into a number on the way out: 1 becomes '1', and choosing '1' reports 1.
 * The keys must stay numerals, or onSeg would receive NaN.
 */
export function BuyGame02Block3({ upcomingCount, pastCount, seg = 0, onSeg }: BuyGame02Record) {
  const words = useWords();
  return (
    <Segmented
      value={String(seg)}
      onChange={(key) => onSeg?.(Number(key))}
      options={[
        { key: '0', label: words.segUpcoming, count: upcomingCount },
        { key: '1', label: words.segPast, count: pastCount },
      ]}
    />
  );
}

interface TournamentCardProps {
  top: ReactNode;
  title?: string;
  schedule: string;
  /**
   * Passed to the progress bar unchanged; nothing here limits it to the range of 0 to 1.
   */
  share: number;
  squads?: string;
  squadsWord?: string;
  button: ReactNode;
  /**
   * Adds a margin of 12 on top, to part the card from the one before it.
   */
  isNext?: boolean;
}

/**
 * The rest parameter gathers what the bottom line needs: squads, squadsWord and the button. The
 * space between the count and its word is part of the template text, and a missing word becomes
 * empty text instead of "undefined". The count and word shrink and are cut to one line, which
 * leaves the button its room.
 */
function TournamentCard({ top, title, schedule, share, isNext, ...foot }: TournamentCardProps) {
  const { c } = useTheme();
  return (
    <Card style={[styles.card, isNext && styles.next]}>
      <View style={styles.top}>{top}</View>
      <Text style={styles.title}>{title}</Text>
      <Text variant="m" style={styles.apart}>
        {schedule}
      </Text>
      <ProgressBar value={share} tone="scarce" style={styles.apart} />
      <View style={styles.foot}>
        <Text variant="m" numberOfLines={1} style={styles.shrinks}>
          <Text weight="bold" style={{ color: c.ink2 }}>
            {foot.squads}
          </Text>
          {` ${foot.squadsWord ?? ''}`}
        </Text>
        {foot.button}
      </View>
    </Card>
  );
}

/**
 * The props stay whole because buttonOf needs the record and the name of the handler to look up.
 * Its result is spread last and so wins over the props written before it. The demo's schedule
 * reads "Battle Isle · Squads · Fri 18 Dec, 9:00 pm".
 */
export function BuyGame02Card(props: BuyGame02Record) {
  const { c } = useTheme();
  const { tag, prize, title, game, day, separator, time, squads, squadsWord, barValue, register } = props;
  return (
    <TournamentCard
      top={
        <>
          <Tag tone="mint" label={tag} />
          <Text numberOfLines={1} style={[styles.prize, { color: c.meta }]}>
            {prize}
          </Text>
        </>
      }
      title={title}
      schedule={fmt('{0} {1}{2} {3}', game, day, separator, time)}
      share={barValue}
      squads={squads}
      squadsWord={squadsWord}
      button={<Button variant="mini" miniTone="p" title={register} {...buttonOf(props, 'onRegister')} />}
    />
  );
}

/**
 * The schedule has a fifth part here for the prize giver, and the dot before it has to come with
 * the text: the demo ends in "8:00 pm · ₹500 from Trailmart". The second tag takes the place of
 * the prize.
 */
export function BuyGame02Card2(props: BuyGame02Record) {
  const { tag2, status2, title2, game2, day2, separator2, time2, sponsor2 } = props;
  return (
    <TournamentCard
      isNext
      top={
        <>
          <Tag tone="mint" label={tag2} />
          <Tag tone="soft" label={status2} />
        </>
      }
      title={title2}
      schedule={fmt('{0} {1}{2} {3} {4}', game2, day2, separator2, time2, sponsor2)}
      share={props.barValue2}
      squads={props.squads2}
      squadsWord={props.squadsWord2}
      button={
        <Button variant="mini" miniTone="soft" title={props.mySquad} {...buttonOf(props, 'onMySquad')} />
      }
    />
  );
}

export function BuyGame02Note() {
  const words = useWords();
  return <Note kitIcon="info" title={words.noteTitleSquadsFilled} text={words.noteIsHowMany} />;
}

/** The tournaments of a community, each with the squads it has so far. */
export const BuyGame02 = (record: BuyGame02Record) => (
  <>
    <BuyGame02Header {...record} />
    <BuyGame02Purpose />
    <BuyGame02Block3 {...record} />
    <View>
      <BuyGame02Card {...record} />
      <BuyGame02Card2 {...record} />
    </View>
    <BuyGame02Note />
  </>
);

/**
 * Sample values for the page. The first bar is 3 of 16, or 0.1875, rounded to 0.19. The game texts
 * end in a dot because the schedule adds just a space before the day.
 */
export const buyGame02Demo: BuyGame02Record = {
  subPart: 'Respawn Room',
  upcomingCount: 2,
  pastCount: 1,
  seg: 0,
  tag: 'Free entry',
  prize: '₹2,000 to win',
  title: 'Night Cup, season 3',
  game: 'Battle Isle · Squads ·',
  day: 'Fri 18 Dec',
  separator: ',',
  time: '9:00 pm',
  squads: '3 of 16',
  squadsWord: 'squads',
  barValue: 0.19,
  register: 'Register',
  tag2: 'Free entry',
  status2: 'Joined',
  title2: 'Practice on Salt Harbour',
  game2: 'Battle Isle · Squads ·',
  day2: 'Sun 20 Dec',
  separator2: ',',
  time2: '8:00 pm',
  sponsor2: '· ₹500 from Trailmart',
  squads2: '1 of 16',
  squadsWord2: 'squads',
  barValue2: 0.06,
  mySquad: 'My squad',
};

/**
 * The card's gap is 0, so the margins of its parts alone set the distances between them. Where
 * typeStyle is spread, it has to come first, so that the font family after it takes effect.
 */
const styles = StyleSheet.create({
  card: { padding: 14, gap: 0, borderRadius: 18 },
  next: { marginTop: 12 },
  top: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  prize: { ...typeStyle('meta'), fontFamily: font.rn.medium, flexShrink: 1 },
  title: { ...typeStyle('heading'), fontFamily: font.rn.extrabold, marginTop: 8 },
  apart: { marginTop: 12 },
  foot: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 8,
    marginTop: 8,
  },
  shrinks: { flexShrink: 1 },
});
