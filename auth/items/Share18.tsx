/*
 * Lays out the page of a shared item from one flat props object: top bar, banner, cover, heading,
 * meta line, rows, note and action bar. The parts are exported too, so a caller can place them
 * singly or draw them all through Share18, which spreads its props into them. They hold no state
 * and navigate nowhere themselves: presses go out through the callbacks. Fixed wording comes from
 * useTexts, and what differs by item comes in as props.
 */
import { StyleSheet, View } from 'react-native';

import { fmt } from '@/core/format/fmt';
import { useStrings } from '@/core/locale/useStrings';
import { ActionBar } from '@/kit/buttons/ActionBar';
import { Button, type ButtonProps } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { DesignRow } from '@/kit/design/DesignRow';
import type { RowItem } from '@/kit/design/RowItem';
import { KitIcon } from '@/kit/icons/KitIcon';
import { Img } from '@/kit/pictures/Img';
import { ONE_COLUMN_MAX } from '@/kit/layout/windowKind';
import { Note } from '@/kit/cards/Note';
import { Press } from '@/kit/press/Press';
import { SubTop } from '@/kit/top/SubTop';
import { Text } from '@/kit/text/Text';
import { font } from '@/kit/theme/font';
import { fs, lh } from '@/kit/theme/typeSizes';
import { useTheme } from '@/kit/theme/useTheme';
import { TopButton } from '@/kit/buttons/TopButton';

export interface Share18Props {
  title: string;
  sub: string;
  onBack: () => void;
  onHeaderShare?: () => void;
  /** Who shared the link, and where. */
  grow: string;
  onBanner: () => void;
  imageFitCover?: string | null;
  /**
   * The heading below the cover.
   */
  t20: string;
  /**
   * This and mPart2 fill the mFreeStarts text in that order; the finished line is cut to one row.
   */
  mPart1: string;
  mPart2: string;
  rows1: RowItem[];
  /**
   * Gets the pressed row's item, so one handler can serve the whole list.
   */
  onOpen?: (row: RowItem) => void;
  joinToTakePart: string;
  onJoinToTakePart: () => void;
  /**
   * Extra props for the button in the action bar. They are spread after title and onPress, so a
   * title or onPress given here wins over joinToTakePart and onJoinToTakePart.
   */
  buttons?: { onJoinToTakePart?: Partial<ButtonProps> };
}

/**
 * Calls a hook, so it may be used only while a component renders, and not behind a condition.
 */
const useTexts = () => useStrings().convDiscover.share18;

type HeaderProps = Pick<Share18Props, 'title' | 'sub' | 'onBack' | 'onHeaderShare'>;

/**
 * The share button exists only when onHeaderShare is given; otherwise the right side of the bar
 * stays empty.
 */
export function Share18Header({ title, sub, onBack, onHeaderShare }: HeaderProps) {
  const { labelShare } = useTexts();
  return (
    <SubTop
      maxWidth={ONE_COLUMN_MAX}
      title={title}
      subtitle={sub}
      onBack={onBack}
      right={
        onHeaderShare ? (
          <TopButton kitIcon="shareArrow" label={labelShare} onPress={onHeaderShare} />
        ) : undefined
      }
    />
  );
}

/**
 * Press goes around the Card, so the whole banner answers a touch and not just its text.
 */
export function Share18Block2({ grow, onBanner }: Pick<Share18Props, 'grow' | 'onBanner'>) {
  const { c } = useTheme();
  return (
    <Press role="button" feel="wide" onPress={onBanner}>
      <Card style={styles.banner}>
        <KitIcon name="link" size="s" color={c.ink} />
        <Text style={[styles.grow, { color: c.ink }]}>{grow}</Text>
      </Card>
    </Press>
  );
}

/**
 * The card keeps its height of 150 without a picture too, so what stands below does not move. The
 * picture lies over the card absolutely, and its h repeats that height: change both together.
 */
export const Share18Card = ({ imageFitCover }: Pick<Share18Props, 'imageFitCover'>) => (
  <Card kind="bare" style={styles.cover}>
    {imageFitCover ? <Img uri={imageFitCover} w={358} h={150} style={StyleSheet.absoluteFill} /> : null}
  </Card>
);

export const Share18Block4 = ({ t20 }: Pick<Share18Props, 't20'>) => <Text style={styles.title}>{t20}</Text>;

export function Share18Block5({ mPart1, mPart2 }: Pick<Share18Props, 'mPart1' | 'mPart2'>) {
  const { c } = useTheme();
  return (
    <Text numberOfLines={1} style={[styles.meta, { color: c.meta }]}>
      {fmt(useTexts().mFreeStarts, mPart1, mPart2)}
    </Text>
  );
}

/**
 * A row without a key falls back to its position. Rows that can be added, removed or moved should
 * carry a key, or React would match them by place.
 */
export const Share18Card2 = ({ rows1, onOpen }: Pick<Share18Props, 'rows1' | 'onOpen'>) => (
  <Card kind="list">
    {rows1.map((row, at) => (
      <DesignRow key={row.key ?? at} wrap row={row} onOpen={onOpen} />
    ))}
  </Card>
);

export const Share18Note = () => <Note kitIcon="info" text={useTexts().noteYouReNotIn} />;

export const Share18ActionBar = ({ joinToTakePart, onJoinToTakePart, buttons }: Share18Props) => (
  <ActionBar>
    <Button title={joinToTakePart} onPress={onJoinToTakePart} {...buttons?.onJoinToTakePart} />
  </ActionBar>
);

/** The page of a shared thing that the person can do something about. */
export const Share18 = (props: Share18Props) => (
  <View style={styles.page}>
    <Share18Header {...props} />
    <Share18Block2 {...props} />
    <Share18Card {...props} />
    <Share18Block4 {...props} />
    <Share18Block5 {...props} />
    <Share18Card2 {...props} />
    <Share18Note />
    <Share18ActionBar {...props} />
  </View>
);

/**
 * page takes the full height its parent leaves. grow takes the width beside the icon, so long
 * banner text wraps inside the card.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  banner: { flexDirection: 'row', alignItems: 'center', borderRadius: 14, marginBottom: 12 },
  grow: { flex: 1, fontFamily: font.rn.semibold, fontSize: fs.chip, lineHeight: 22, letterSpacing: 0 },
  cover: { height: 150, borderRadius: 18 },
  title: {
    fontFamily: font.rn.bold,
    fontSize: fs.title,
    lineHeight: lh.title,
    letterSpacing: -0.2,
    marginTop: 12,
  },
  meta: { fontSize: fs.meta, lineHeight: lh.meta, marginTop: 12 },
});
