/*
 * Draws a studio page whose figures are still loading: grey shapes stand where the money card, the
 * three tiles and the to-do rows will be. The header, the purpose text, the section labels and the
 * tools row are real and already use the page's words. The page holds no state; its three handlers
 * come in through one record, which is spread over the header and the tools section.
 */
import { StyleSheet, View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { TopButton } from '@/kit/buttons/TopButton';
import { Card } from '@/kit/cards/Card';
import { KitTile } from '@/kit/cards/KitTile';
import { purposeBlock } from '@/kit/page/purposeBlocks';
import { PurposeLine } from '@/kit/page/PurposeLine';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Row } from '@/kit/rows/Row';
import { Skeleton, SkeletonCard } from '@/kit/states/Skeleton';
import { TabTop } from '@/kit/top/TabTop';

export interface State04Record {
  /**
   * The two header handlers are called through a wrapper, so a press without one does nothing. The
   * row's handler is passed on as it is, and undefined then reaches Row.
   */
  onHeaderSearch?: () => void;
  onHeaderPlus?: () => void;
  onRowRow1?: () => void;
}

export const state04Demo: State04Record = {};

const useWords = () => useStrings().convStudio.state04;
/**
 * A grey bar of a fixed size that gives way in a narrow parent: the bar of 290.39 becomes 250 wide
 * where only 250 is free. It is called as a plain function, so it must not use hooks.
 */
const bar = (width: number, height: number) => <Skeleton style={{ width, height, maxWidth: '100%' }} />;

export function State04Header({ onHeaderSearch, onHeaderPlus }: State04Record) {
  const words = useWords();
  return (
    <TabTop
      title={words.titleManage}
      right={
        <>
          <TopButton kitIcon="search" label={words.labelSearch} onPress={() => onHeaderSearch?.()} />
          <TopButton solid kitIcon="plus" label={words.labelCreate} onPress={() => onHeaderPlus?.()} />
        </>
      }
    />
  );
}

export const State04Purpose = () => <PurposeLine text={useWords().purposeMoneyMembersAnd} />;
// Runs once, when the module is loaded, and takes the component itself, not an element of it.
purposeBlock(State04Purpose);

/**
 * The three bars and the two gaps of 12 between them make a block 77 high: 11 + 30 + 12 + 24.
 */
export function State04Card() {
  return (
    <SkeletonCard style={[styles.card, styles.money]}>
      <View style={{ gap: 12 }}>
        {bar(118.8, 11)}
        {bar(151.8, 30)}
        {bar(290.39, 12)}
      </View>
      <Skeleton style={styles.button} />
    </SkeletonCard>
  );
}

/**
 * The tiles share the width equally. At 340, two gaps of 8 leave 324, so each tile gets 108; its
 * padding leaves 84 inside, enough for the wider bar of 72.
 */
export function State04Block4() {
  return (
    <View style={styles.tiles}>
      {[0, 1, 2].map((at) => (
        <SkeletonCard key={at} style={styles.tile}>
          {bar(45, 18)}
          {bar(72, 10)}
        </SkeletonCard>
      ))}
    </View>
  );
}

/**
 * The widths of the title bar and the meta bar in each row. The first number is also the row's
 * React key, so no two rows may start with the same one.
 */
const ROWS = [
  [113, 90.39],
  [131.08, 76.83],
] as const;

/**
 * The mark sets the height of a row: the two bars with their gap take 13 + 8 + 11 = 32, less than
 * its 46. With the padding of 14 above and below, a row is 74 high.
 */
export function State04Section1() {
  return (
    <View>
      <SectionLabel text={useWords().sectionToDo} />
      <SkeletonCard style={styles.card}>
        {ROWS.map(([title, meta]) => (
          <View key={title} style={styles.row}>
            <Skeleton style={styles.mark} />
            <View style={styles.words}>
              {bar(title, 13)}
              {bar(meta, 11)}
            </View>
            {bar(34, 11)}
          </View>
        ))}
      </SkeletonCard>
    </View>
  );
}

export function State04Section2({ onRowRow1 }: State04Record) {
  const words = useWords();
  return (
    <View>
      <SectionLabel text={words.sectionTools} />
      <Card kind="list">
        <Row
          chevron
          leading={<KitTile icon="wallet" tone="orange" size={36} />}
          title={words.row1Money}
          meta={words.row1MetaEarningsPlansAnd}
          onPress={onRowRow1}
        />
      </Card>
    </View>
  );
}

/** The studio while its figures load: the money tool can be opened already. */
export const State04 = (props: State04Record) => (
  <View>
    <State04Header {...props} />
    <State04Purpose />
    <State04Card />
    <State04Block4 />
    <State04Section1 />
    <State04Section2 {...props} />
  </View>
);

const styles = StyleSheet.create({
  card: { borderRadius: 18, borderCurve: 'continuous' },
  money: { padding: 14 },
  button: { height: 44, marginTop: 14, borderRadius: 10 },
  tiles: { flexDirection: 'row', flexWrap: 'wrap', gap: 8, marginTop: 12 },
  tile: { flex: 1, minWidth: 0, gap: 8, padding: 12, borderRadius: 14, borderCurve: 'continuous' },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, padding: 14 },
  mark: { width: 46, height: 46, borderRadius: 14 },
  words: { flex: 1, minWidth: 0, gap: 8 },
});
