/*
 * Lays out a page for finding communities: a header, a line of purpose, filter chips and a card of
 * rows. It keeps no state of its own. The rows, the chosen chip and the counts come in as props,
 * and presses go back through the callbacks. `Home10` spreads its whole props over the header, the
 * chips and the card, and each takes from them what it needs.
 */
import { StyleSheet, View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { TopButton } from '@/kit/buttons/TopButton';
import { Card } from '@/kit/cards/Card';
import { Chip } from '@/kit/choices/Chip';
import { ChipRow } from '@/kit/choices/ChipRow';
import { DesignAction } from '@/kit/design/DesignAction';
import type { RowItem } from '@/kit/design/RowItem';
import { UnreadDot } from '@/kit/marks/dots';
import { Logo } from '@/kit/marks/Logo';
import { PurposeLine } from '@/kit/page/PurposeLine';
import { VerifiedTick } from '@/kit/people/VerifiedTick';
import { Row, type RowProps } from '@/kit/rows/Row';
import { Text } from '@/kit/text/Text';
import { pageX } from '@/kit/theme/sizes';
import { useTheme } from '@/kit/theme/useTheme';
import { SubTop } from '@/kit/top/SubTop';

export interface Home10Item extends Pick<
  RowItem,
  'key' | 'text' | 'meta' | 'lead' | 'leadNode' | 'action' | 'dot'
> {
  verified?: boolean;
}

/**
 * Generic, so a caller whose items carry more fields gets its own item type back in the callbacks.
 */
interface Presses<Item> {
  onOpen?: (item: Item) => void;
  onAction?: (item: Item) => void;
}

export interface Home10Props extends Presses<Home10Item> {
  onBack?: () => void;
  onHeaderSearch?: () => void;
  /**
   * Position of the chosen chip, from 0. Without it no chip is selected.
   */
  chip?: number;
  /**
   * Matched to the chips by position, so it has to follow the order of the labels in
   * `Home10Chips`.
   */
  chipCounts?: readonly (number | null)[];
  onChip?: (index: number) => void;
  rows1: readonly Home10Item[];
}

/**
 * The four props left out are built from `it`. The rest of the row's props pass through.
 */
interface Home10RowProps<Item> extends Presses<Item>, Omit<RowProps, 'title' | 'meta' | 'leading' | 'right'> {
  it: Item;
}

/** A community among the results of a search. */
export function Home10Row<Item extends Home10Item>({ it, onOpen, onAction, ...flags }: Home10RowProps<Item>) {
  const { c } = useTheme();
  const { text, meta, lead, leadNode, action, dot, verified } = it;
  // An item with an action gets its button even when no `onAction` is given; the button then has
  // no press handler.
  const button = action && <DesignAction {...action} onPress={onAction && (() => onAction(it))} />;
  // `leadNode` goes before `lead`, and a `lead` of another kind than 'logo' draws nothing. The dot
  // shows only where there is no button. The flags are spread last, so an `onPress` among them
  // replaces the one made from `onOpen`.
  return (
    <Row
      leading={
        leadNode ?? (lead?.k === 'logo' && <Logo name={lead.name} uri={lead.uri} of={lead.of} size={46} />)
      }
      title={
        <View style={styles.title}>
          <Text
            weight="bold"
            numberOfLines={1}
            style={[styles.name, { color: flags.sel ? c.primaryStrong : c.ink }]}
          >
            {text}
          </Text>
          {verified ? <VerifiedTick /> : null}
        </View>
      }
      meta={meta}
      right={button ?? (dot && <UnreadDot />)}
      onPress={onOpen && (() => onOpen(it))}
      {...flags}
    />
  );
}

/**
 * The search button is drawn only when there is a handler for it.
 */
export function Home10Header({ onBack, onHeaderSearch }: Home10Props) {
  const texts = useStrings().convDiscover.home10;
  return (
    <SubTop
      title={texts.titleFindCommunities}
      subtitle={texts.subHomeBy}
      onBack={onBack}
      right={
        onHeaderSearch && <TopButton kitIcon="search" label={texts.labelSearch} onPress={onHeaderSearch} />
      }
    />
  );
}

export function Home10Purpose() {
  return <PurposeLine text={useStrings().convDiscover.home10.purposeCreatorsCheckedBy} />;
}

export function Home10Chips({ chip, chipCounts, onChip }: Home10Props) {
  const texts = useStrings().convDiscover.home10;
  // The position is what counts outside: pressing the third chip calls `onChip(2)`, and its number
  // is `chipCounts[2]`. Moving a label or putting one in between shifts the meaning of `chip` and
  // `chipCounts` for the callers.
  const labels = [
    texts.chipForYou,
    texts.chipFitness,
    texts.chipExams,
    texts.chipAstrology,
    texts.chipCooking,
  ];
  return (
    <ChipRow>
      {labels.map((label, at) => (
        <Chip
          key={label}
          variant="filter"
          label={label}
          selected={chip === at}
          count={chipCounts?.[at]}
          onPress={() => onChip?.(at)}
        />
      ))}
    </ChipRow>
  );
}

/**
 * An item without a key falls back to its position, which holds only as long as such rows keep
 * their order.
 */
export function Home10Card({ rows1, onOpen, onAction }: Home10Props) {
  return (
    <Card kind="list">
      {rows1.map((it, at) => (
        <Home10Row key={it.key ?? at} it={it} onOpen={onOpen} onAction={onAction} />
      ))}
    </Card>
  );
}

/** A page for finding communities to join. */
export function Home10(props: Home10Props) {
  return (
    <>
      <Home10Header {...props} />
      <View style={styles.body}>
        <Home10Purpose />
        <Home10Chips {...props} />
        <Home10Card {...props} />
      </View>
    </>
  );
}

/**
 * `name` may shrink, so a long name is cut to its one line and leaves room for the tick beside it.
 */
const styles = StyleSheet.create({
  title: { flexDirection: 'row', alignItems: 'center' },
  name: { flexShrink: 1 },
  body: { padding: pageX, gap: 12 },
});
