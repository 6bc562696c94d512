/*
 * Shows how a giveaway ended, in two bodies over the same data. The channel body gives each winner
 * a row and explains the draw, while the chat body puts the winners into one sentence. Both open
 * with the same "drawn" pill and title, leave out the winners' section when the list is empty, and
 * close with the action.
 */
import { StyleSheet, View } from 'react-native';

import type { GiveawayWinner } from '@/contract/giveaways';
import { useStrings } from '@/core/locale/useStrings';
import { useChatColours } from '@/kit/chat/useChatColours';
import { KitIcon } from '@/kit/icons/KitIcon';
import { initialsOf } from '@/kit/people/initialsOf';
import { LetterDisc } from '@/kit/people/LetterDisc';
import { ScaledText } from '@/kit/text/ScaledText';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

import type { HubBodyProps, HubCardAction } from '../../frame/hubBody';
import { winnersShort } from '../../giveaways/giveawayRules';
import { WinnerRow } from '../../giveaways/WinnerRow';
import { HubFooter } from '../../kit/actions/HubFooter';
import { HubMeta, HubTitle } from '../../kit/text/HubHead';
import { HubSection } from '../../kit/text/HubSection';
import { V8State } from '../../kit/v8/V8State';

export interface GiveawayResultData {
  title: string;
  prize: string;
  entrants: number;
  /**
   * `position` is the key of a winner's row, so it must be unique within the list.
   */
  winners: GiveawayWinner[];
  /**
   * Null or missing means that nothing is said about the reader's own result. `entries` is used
   * just for a reader who did not win.
   */
  mine?: { won: boolean; entries: number } | null;
  action: HubCardAction;
}

function DrawnPill() {
  const { c } = useTheme();
  const { give } = useStrings().community;
  return (
    <View style={[styles.pill, { backgroundColor: c.inset }]}>
      <ScaledText style={[typeStyle('mini'), { color: c.ink2 }]}>{give.drawn}</ScaledText>
    </View>
  );
}

/**
 * The reader's result stands outside the winners' section here, so it shows even when the list is
 * empty.
 */
export function GiveawayResultChannel({ data }: HubBodyProps<GiveawayResultData>) {
  const { c } = useTheme();
  const { tint, tintInk } = useChatColours();
  const { community, offers } = useStrings();
  const { resultMeta, youWon, notThisTime } = offers.hubV8CG;
  const { title, prize, entrants, winners, mine, action } = data;
  // The look that all winners' discs share; the name and initials are added for each row.
  const disc = { tint, ink: tintInk, size: 40, fontSize: 14, lineHeight: 18 };
  return (
    <>
      <HubSection rule={false} gap={8}>
        <DrawnPill />
        <HubTitle text={title} />
        <HubMeta text={resultMeta(prize, entrants)} />
      </HubSection>
      {winners.length ? (
        <HubSection gap={0}>
          {winners.map((winner) => (
            <WinnerRow
              key={winner.position}
              {...winner}
              disc={<LetterDisc {...disc} name={winner.alias} letters={initialsOf(winner.alias)} />}
            />
          ))}
          <ScaledText style={[typeStyle('rowSub'), { color: c.meta }]}>{community.give.howDrawn}</ScaledText>
        </HubSection>
      ) : null}
      {mine ? <V8State on={mine.won} text={mine.won ? youWon : notThisTime(mine.entries)} /> : null}
      <HubFooter action={action} />
    </>
  );
}

/**
 * The reader's result sits inside the winners' section here, unlike in the channel body, so an
 * empty list hides it as well.
 */
export function GiveawayResultChat({
  data: { title, winners, mine, action },
}: HubBodyProps<GiveawayResultData>) {
  const { c } = useTheme();
  const { won, youWon, youHad } = useStrings().offers.hubV8CG;
  // Runs before the check for an empty list, so `winnersShort` is also called with no names. It
  // gets the aliases in list order, and both of its results go into the sentence.
  const { names, more } = winnersShort(winners.map(({ alias }) => alias));
  return (
    <>
      <HubSection rule={false} gap={8}>
        <DrawnPill />
        <HubTitle text={title} />
      </HubSection>
      {winners.length ? (
        <HubSection>
          <View style={styles.won}>
            <KitIcon name="trophy" size={18} color={c.gold.ink} />
            <ScaledText style={[typeStyle('row'), styles.free, { color: c.ink }]}>
              {won(names, more)}
            </ScaledText>
          </View>
          <HubMeta text={mine && (mine.won ? youWon : youHad(mine.entries))} />
        </HubSection>
      ) : null}
      <HubFooter action={action} />
    </>
  );
}

/**
 * `alignSelf` keeps the pill as wide as its word instead of stretching it over the card. `free`
 * gives the sentence the width left beside the trophy, so it wraps there.
 */
const styles = StyleSheet.create({
  pill: { alignSelf: 'flex-start', paddingHorizontal: 10, paddingVertical: 4, borderRadius: 12 },
  won: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  free: { flex: 1 },
});
