/*
 * Builds the page that asks for notifications out of small parts: a header with a skip button, an
 * introduction, sample rows, a line of text and the two answers. Fixed wording comes from the
 * strings of the current language, while the rows, their title and the two times come in as props.
 * Nothing is stored or requested here; each press goes straight to the caller's handler.
 */
import { StyleSheet, View } from 'react-native';

import { fmt } from '@/core/format/fmt';
import { useStrings } from '@/core/locale/useStrings';
import { ActionBar } from '@/kit/buttons/ActionBar';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { DesignRow } from '@/kit/design/DesignRow';
import type { RowItem } from '@/kit/design/RowItem';
import { EmptyState } from '@/kit/states/EmptyState';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { SubTop } from '@/kit/top/SubTop';
import { Text } from '@/kit/text/Text';
import { fs, lh } from '@/kit/theme/typeSizes';
import { useTheme } from '@/kit/theme/useTheme';

/**
 * The page hands this whole set to its parts, and each part declares by Pick just the props that
 * it reads.
 */
export interface Auth30Props {
  onHeaderAction: () => void;
  whatYouDGetTitle: string;
  /** Such notifications as the person would get. */
  whatYouDGet: RowItem[];
  /**
   * May be left out; the rows are then given no handler.
   */
  onOpen?: (row: RowItem) => void;
  /** When the quiet hours begin and end. */
  mPart1: string;
  mPart2: string;
  onTurnOnNotifications: () => void;
  onNotNow: () => void;
}

/**
 * A hook, so the parts call it while rendering and never behind a condition.
 */
const useTexts = () => useStrings().convNotifs.auth30;

export function Auth30Header({ onHeaderAction }: Pick<Auth30Props, 'onHeaderAction'>) {
  const texts = useTexts();
  const skip = <Button variant="mini" miniTone="w" title={texts.actionSkip} onPress={onHeaderAction} />;
  return <SubTop title={texts.titleSignUp} right={skip} />;
}

export function Auth30Empty() {
  const texts = useTexts();
  return (
    <EmptyState
      tight
      icon="bell"
      kitIcon="bell"
      title={texts.emptyTitleKnowWhenIt}
      body={texts.emptyBodyRepliesFromCreators}
    />
  );
}

export const Auth30Row = ({ row, onOpen }: { row: RowItem; onOpen?: Auth30Props['onOpen'] }) => (
  <DesignRow row={row} onOpen={onOpen} />
);

type SectionProps = Pick<Auth30Props, 'whatYouDGetTitle' | 'whatYouDGet' | 'onOpen'>;

/**
 * A row without a key is keyed by its position, so rows that can be reordered or removed should
 * bring their own.
 */
export const Auth30Section1 = ({ whatYouDGetTitle, whatYouDGet, onOpen }: SectionProps) => (
  <View>
    <SectionLabel text={whatYouDGetTitle} />
    <Card kind="list">
      {whatYouDGet.map((row, at) => (
        <Auth30Row key={row.key ?? at} row={row} onOpen={onOpen} />
      ))}
    </Card>
  </View>
);

/**
 * The translated sentence holds the places for both times, and mPart1 fills the first; swapping
 * the arguments would turn the quiet hours round.
 */
export function Auth30Block5({ mPart1, mPart2 }: Pick<Auth30Props, 'mPart1' | 'mPart2'>) {
  const { c } = useTheme();
  return <Text style={[styles.line, { color: c.meta }]}>{fmt(useTexts().mNoAdsOr, mPart1, mPart2)}</Text>;
}

type BarProps = Pick<Auth30Props, 'onTurnOnNotifications' | 'onNotNow'>;

/**
 * The refusal is a small button below the main one, with a handler of its own, so the caller can
 * tell it from the skip in the header.
 */
export function Auth30ActionBar({ onTurnOnNotifications, onNotNow }: BarProps) {
  const texts = useTexts();
  return (
    <ActionBar>
      <Button title={texts.actionTurnOnNotifications} onPress={onTurnOnNotifications} />
      <View style={styles.second}>
        <Button variant="mini" miniTone="w" title={texts.actionNotNow} onPress={onNotNow} />
      </View>
    </ActionBar>
  );
}

/** Tells what notifications are good for, and asks for them. */
export const Auth30 = (props: Auth30Props) => (
  <View style={styles.page}>
    <Auth30Header {...props} />
    <Auth30Empty />
    <Auth30Section1 {...props} />
    <Auth30Block5 {...props} />
    <Auth30ActionBar {...props} />
  </View>
);

/**
 * The page fills its parent, and the text sizes come from the theme's scale; only the colour of
 * the line is set while rendering, since it depends on the theme in use.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  line: { fontSize: fs.meta, lineHeight: lh.meta, textAlign: 'center', marginTop: 12 },
  second: { alignItems: 'center', marginTop: 10 },
});
