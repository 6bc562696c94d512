/*
 * Draws the three list entries that carry headings or cards, in the shapes that finderItems cuts
 * them to. A run of rows may be spread over several list entries, and the first and last flags let
 * each piece draw its part of what looks like a single card. Presses go out through the actions or
 * onSee handed in, so nothing here holds state.
 */
import { Fragment } from 'react';
import { StyleSheet, View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { Card } from '@/kit/cards/Card';
import { CardCell } from '@/kit/cards/CardCell';
import { SectionHead } from '@/kit/page/SectionHead';
import { Hair } from '@/kit/rows/Hair';
import { InCommunityColour } from '@/shell/communities/InCommunityColour';
import { byCode } from '@/strings/byCode';

import { EventRow } from '../cards/EventRow';
import { TalkRow } from '../cards/TalkRow';
import type { WhatsOnCardActions } from '../cards/WhatsOnCardActions';
import { WhatsOnCardView } from '../cards/WhatsOnCardView';
import type { FinderItem, SeeAll } from './finderItems';

/**
 * Picks the member of the FinderItem union by its k, so each component sees exactly the fields of
 * its own kind.
 */
type Entry<Kind> = Extract<FinderItem, { k: Kind }>;

/**
 * A head without see gets no press handler. The talk section's head has see but no total, so its
 * link reads "see all" without a number. A purpose given by the entry wins over the one looked up
 * by group.
 */
export function HeadEntry({ entry, onSee }: { entry: Entry<'head'>; onSee: (see: SeeAll) => void }) {
  const { whatsOn, final1121WhatsOn } = useStrings();
  const { group, label, total, purpose, see } = entry;
  const purposes = { live: final1121WhatsOn.livePurpose, today: final1121WhatsOn.todayPurpose };
  return (
    <View style={styles.head}>
      <SectionHead
        first
        title={label ?? ''}
        count={total}
        purpose={purpose ?? byCode(purposes, group)}
        action={total ? whatsOn.seeAllN(total) : whatsOn.seeAll}
        onAction={see && (() => onSee(see))}
      />
    </View>
  );
}

interface CardsEntryProps {
  entry: Entry<'cards'>;
  columns: number;
  actions: WhatsOnCardActions;
}

/**
 * Goes through the columns, not the cards: with one card left for two columns the second stays as
 * an empty box, and the card keeps half the width.
 */
export const CardsEntry = ({ entry, columns, actions }: CardsEntryProps) => (
  <View style={styles.cards}>
    {Array.from({ length: columns }, (_, at) => {
      const card = entry.cards[at];
      return (
        <View key={at} style={styles.column}>
          {card && <WhatsOnCardView card={card} actions={actions} />}
        </View>
      );
    })}
  </View>
);

/** The chunks of one run read as one card. */
export function RowsEntry({ entry, actions }: { entry: Entry<'rows'>; actions: WhatsOnCardActions }) {
  // A run of 11 rows arrives as pieces of 8 and 3. The second has first unset, so its top row gets
  // a hairline too, and the bottom gap comes only after the last piece.
  const { cards, group, first, last } = entry;
  const dayShown = group === 'today' || group === 'tomorrow' ? group : null;
  const rows = cards.map((card, at) => (
    <Fragment key={card.key}>
      {(at > 0 || !first) && <Hair />}
      {card.type === 'talk' ? (
        <InCommunityColour theme={card.community.theme}>
          <TalkRow bare card={card} actions={actions} />
        </InCommunityColour>
      ) : (
        <EventRow card={card} onOpen={actions.onOpen} onPressIn={actions.onPressIn} dayShown={dayShown} />
      )}
    </Fragment>
  ));
  return (
    <View style={last && styles.last}>
      {first && last ? (
        <Card kind="list">{rows}</Card>
      ) : (
        <CardCell first={first} last={last}>
          {rows}
        </CardCell>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  head: { paddingTop: 16 },
  cards: { flexDirection: 'row', alignItems: 'flex-start', gap: 12, paddingBottom: 12 },
  column: { flex: 1, minWidth: 0 },
  last: { paddingBottom: 12 },
});
