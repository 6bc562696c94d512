/*
 * Puts together a home page from a top bar with search and a bell, a list of rows and a note about
 * a paused community. HomeListSection receives the list props and is told to draw its items with
 * Home24Row, which turns a home item into the row shape that DesignRow takes. The note doesn't
 * depend on the props.
 */
import { StyleSheet, View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import {
  type HomeListProps,
  HomeListSection,
  type HomeRowProps,
  plainRowOf,
} from '@/features/home/designs/HomeListSection';
import { TopButton } from '@/kit/buttons/TopButton';
import { Note } from '@/kit/cards/Note';
import { DesignRow } from '@/kit/design/DesignRow';
import { KitIcon } from '@/kit/icons/KitIcon';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';
import { TabTop } from '@/kit/top/TabTop';

interface HeaderProps {
  onHeaderSearch: () => void;
  /** The bell's count. */
  badge?: string;
}

/**
 * The 2px ring round the badge is a shadow without offset or blur in the canvas colour. It sets
 * the badge apart from the bell without adding to its size, as a border would.
 */
function Bell({ badge }: Pick<HeaderProps, 'badge'>) {
  const { c } = useTheme();
  return (
    <View style={[styles.bell, { backgroundColor: c.sheet, boxShadow: c.shadow.soft }]}>
      <KitIcon name="bell" size={22} color={c.ink} />
      <View style={[styles.badge, { backgroundColor: c.badge, boxShadow: `0 0 0 2px ${c.canvas}` }]}>
        <Text style={[typeStyle('badge'), { color: c.primaryInk }]}>{badge}</Text>
      </View>
    </View>
  );
}

export function Home24Header({ onHeaderSearch, badge }: HeaderProps) {
  const words = useStrings().convHome.home24;
  const buttons = (
    <>
      <TopButton kitIcon="search" label={words.labelSearch} onPress={onHeaderSearch} />
      <Bell badge={badge} />
    </>
  );
  return <TabTop title={words.titleHome} right={buttons} />;
}

/**
 * The three fields after the spread win over fields of the same name from plainRowOf, so type of
 * meta, count and unread state come straight from the item. The callbacks are wrapped so that the
 * caller gets the home item back rather than the row built from it, and they stay undefined when
 * none was given.
 */
export const Home24Row = ({ it, onOpen, onAction, ...look }: HomeRowProps) => (
  <DesignRow
    {...look}
    row={{ ...plainRowOf(it), metaType: it.metaType, count: it.count, unread: it.unread }}
    onOpen={onOpen && (() => onOpen(it))}
    onAction={onAction && (() => onAction(it))}
  />
);

/**
 * Home24Row is defined once, outside any render. A component created inline here would be a new
 * type at each render, and React would throw away and rebuild the rows.
 */
export const Home24Section1 = (props: HomeListProps) => <HomeListSection {...props} Item={Home24Row} />;

export function Home24Note() {
  const words = useStrings().convHome.home24;
  return (
    <Note
      kitIcon="shield"
      title={words.noteTitleSuspended}
      text={words.noteMeansZelmoraPaused}
      style={styles.note}
    />
  );
}

/** Home with unread counts, and with a community that the platform has paused. */
export const Home24 = (props: HeaderProps & HomeListProps) => (
  <View>
    <Home24Header {...props} />
    <Home24Section1 {...props} />
    <Home24Note />
  </View>
);

/**
 * A radius of 21 is half of 42, which makes the bell's background a circle. The badge sticks out
 * by 3 at the top and right, and because 19 is a minimum width, a longer count widens it into a
 * pill.
 */
const styles = StyleSheet.create({
  bell: { width: 42, height: 42, borderRadius: 21, alignItems: 'center', justifyContent: 'center' },
  badge: {
    position: 'absolute',
    top: -3,
    right: -3,
    minWidth: 19,
    minHeight: 19,
    borderRadius: 10,
    alignItems: 'center',
    justifyContent: 'center',
  },
  note: { marginTop: 12 },
});
