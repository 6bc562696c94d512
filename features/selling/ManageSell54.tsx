/*
 * Draws a community's selling page for a creator who is not verified yet: top bar, tabs, purpose
 * line, filter chips, product rows and a card that leads to verification. `ManageSell54` puts the
 * whole page together, while its parts are exported so that `CreatorDraftsBuy` can use them with
 * its own data. The chosen chip and tab, the rows and the counts all come from the caller, and
 * presses go back to it through callbacks.
 */
import { StyleSheet, View } from 'react-native';

import { fmt } from '@/core/format/fmt';
import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { TopButton } from '@/kit/buttons/TopButton';
import { Card } from '@/kit/cards/Card';
import { KitTile } from '@/kit/cards/KitTile';
import { Chip } from '@/kit/choices/Chip';
import { ChipRow } from '@/kit/choices/ChipRow';
import { WordTabs } from '@/kit/choices/WordTabs';
import { DesignRow, type DesignRowLook } from '@/kit/design/DesignRow';
import type { RowItem } from '@/kit/design/RowItem';
import { Logo } from '@/kit/marks/Logo';
import { PurposeLine } from '@/kit/page/PurposeLine';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';
import { SubTop } from '@/kit/top/SubTop';

interface ChipsProps {
  /** 0 all, 1 live, 2 drafts. */
  chip: number;
  /**
   * In the order of `chip`: with 5 products, 3 live and 2 drafts, this is 5, 3, 2.
   */
  chipCounts: readonly number[];
  onChip: (chip: number) => void;
}

interface ManageSell54Props extends ChipsProps {
  title: string;
  logoUri?: string | null;
  members: string;
  /**
   * The tab's position as text, from '0' to '3'.
   */
  tab: string;
  /**
   * Drawn as given: choosing a chip does not filter them here, so the caller must pass the rows
   * that fit it.
   */
  rows: readonly RowItem[];
  drafts: number;
  /**
   * Put into the card's line about verifying.
   */
  minutes: number;
  onTab: (tab: string) => void;
  onOpen?: (row: RowItem) => void;
  /**
   * Without it the top bar has no plus button.
   */
  onAdd?: () => void;
  onBack?: () => void;
  onVerify: () => void;
}

/** What a community sells, as its creator sees it before being verified. */
export function ManageSell54(props: ManageSell54Props) {
  const { title, onAdd } = props;
  const words = useStrings().convCommBuy.manageSell54;
  // A tab's key is its place in this list, so '1' is `tabBookBuy`. Another order would change what
  // `tab` and `onTab` mean to the caller.
  const tabs = [words.tabChats, words.tabBookBuy, words.tabReels, words.tabAbout];
  return (
    <View style={styles.page}>
      <SubTop
        title={title}
        subtitle={fmt(words.subYours0, props.members)}
        leading={<Logo name={title} uri={props.logoUri} size={34} />}
        right={onAdd && <TopButton kitIcon="plus" label={words.labelAdd} onPress={onAdd} />}
        onBack={props.onBack}
      />
      <WordTabs
        tabs={tabs.map((label, at) => ({ key: `${at}`, label }))}
        value={props.tab}
        onChange={props.onTab}
      />
      <ManageSell54Purpose />
      <ManageSell54Chips {...props} />
      <Card kind="list" divided>
        {props.rows.map((row, at) => (
          <ManageSell54Row key={row.key ?? at} it={row} onOpen={props.onOpen} />
        ))}
      </Card>
      <ManageSell54Card
        title={fmt(words.h0DraftsWait, props.drafts)}
        line={fmt(words.mVerifyOnce0, props.minutes)}
        action={words.actionVerifyNow}
        onVerify={props.onVerify}
      />
    </View>
  );
}

/**
 * A part of its own, so that the line reads the same on the whole page and in `CreatorDraftsBuy`.
 */
export const ManageSell54Purpose = () => (
  <PurposeLine text={useStrings().convCommBuy.manageSell54.purposeWhatMembersCan} parentGap={12} />
);

/**
 * The place of a label is its chip number: it picks the count, decides which chip is selected and
 * is what `onChip` gets. The labels are also the keys, so they must differ from each other.
 */
export function ManageSell54Chips({ chip, chipCounts, onChip }: ChipsProps) {
  const { chipAll, chipLive, chipDrafts } = useStrings().convCommBuy.manageSell54;
  return (
    <ChipRow wrap>
      {[chipAll, chipLive, chipDrafts].map((label, at) => (
        <Chip
          key={label}
          variant="filter"
          label={label}
          count={chipCounts[at]}
          selected={at === chip}
          onPress={() => onChip(at)}
        />
      ))}
    </ChipRow>
  );
}

interface RowProps extends DesignRowLook {
  it: RowItem;
  onOpen?: (row: RowItem) => void;
}

/**
 * `rest` is spread after `leadSize`, so a size given there would win over 44.
 */
export const ManageSell54Row = ({ it, ...rest }: RowProps) => <DesignRow row={it} leadSize={44} {...rest} />;

/**
 * The texts come in finished. `ManageSell54` fills in its numbers with `fmt`, while
 * `CreatorDraftsBuy` takes the lines from its own words.
 */
interface CardProps {
  title: string;
  line: string;
  action: string;
  onVerify: () => void;
}

/**
 * The button has a line of its own under the icon and the words, so a long text does not squeeze
 * it.
 */
export function ManageSell54Card({ title, line, action, onVerify }: CardProps) {
  const { c } = useTheme();
  return (
    <Card style={styles.card}>
      <View style={styles.head}>
        <KitTile icon="shield" tone="gold" size={36} />
        <View style={styles.words}>
          <Text style={[typeStyle('row'), { color: c.ink }]}>{title}</Text>
          <Text style={[typeStyle('meta'), { color: c.meta }]}>{line}</Text>
        </View>
      </View>
      <View style={styles.head}>
        <Button variant="mini" miniTone="p" title={action} onPress={onVerify} />
      </View>
    </Card>
  );
}

/**
 * `head` serves both lines of the card: the one with the icon and the one with the button.
 */
const styles = StyleSheet.create({
  page: { gap: 12 },
  card: { gap: 12, padding: 14, borderRadius: 18 },
  head: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  words: { flex: 1, minWidth: 0, gap: 2 },
});
