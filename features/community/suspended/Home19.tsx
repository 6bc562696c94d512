/*
 * Lays out the page of a paused community from props alone: a bar with logo and title, a card that
 * states the pause, a list of what follows from it, and a row of buttons. The page component
 * spreads one props object into all four parts, and each part picks the fields it needs and looks
 * up its own fixed words. No state is kept and nothing navigates here; presses go back to the
 * caller through the callbacks.
 */
import { StyleSheet, View } from 'react-native';

import { fmt } from '@/core/format/fmt';
import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { ButtonRow } from '@/kit/buttons/ButtonRow';
import { Card } from '@/kit/cards/Card';
import { KitTile } from '@/kit/cards/KitTile';
import { buttonOf, type DesignButtons } from '@/kit/design/designProps';
import type { RowItem } from '@/kit/design/RowItem';
import { IoMark } from '@/kit/marks/IoMark';
import { Logo } from '@/kit/marks/Logo';
import { Screen } from '@/kit/page/Screen';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Row, type RowProps } from '@/kit/rows/Row';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';
import { SubTop } from '@/kit/top/SubTop';

export type Home19Item = Pick<RowItem, 'key' | 'text' | 'meta' | 'lead' | 'leadNode'>;

interface Home19Props extends DesignButtons<'onLeave' | 'onContactSupport'> {
  logoName: string;
  logoUri?: string | null;
  title: string;
  subPart1: string;
  subPart2: string;
  mPart1: string;
  mPart2: string;
  whatItMeansForYouTitle: string;
  whatItMeansForYou: readonly Home19Item[];
  onBack: () => void;
  /**
   * Optional: without it the rows get no press handler at all, rather than one that does nothing.
   */
  onOpen?: (row: Home19Item) => void;
}

/**
 * The two subtitle parts go to `fmt` with a pattern from the string table, so the wording around
 * them belongs to the strings and not to the caller.
 */
export function Home19Header({ logoName, logoUri, title, subPart1, subPart2, onBack }: Home19Props) {
  const { c } = useTheme();
  const words = useStrings().convMeB.home19;
  return (
    <SubTop
      leading={<Logo name={logoName} uri={logoUri} accent={c.primarySolid} size={34} />}
      title={title}
      subtitle={fmt(words.sub01, subPart1, subPart2)}
      onBack={onBack}
    />
  );
}

export function Home19Card({ mPart1, mPart2 }: Home19Props) {
  const { c } = useTheme();
  const words = useStrings().convMeB.home19;
  return (
    <Card style={styles.card}>
      <View style={styles.row}>
        <KitTile icon="alert" tone="red" size={44} />
        <View style={styles.words}>
          <Text role="heading" style={[typeStyle('cardTitle'), { color: c.ink }]}>
            {words.t17SuspendedByZelmora}
          </Text>
          <Text numberOfLines={1} style={[typeStyle('meta'), { color: c.meta }]}>
            {fmt(words.mSince0, mPart1, mPart2)}
          </Text>
        </View>
      </View>
      <Text style={[typeStyle('body'), { color: c.meta }]}>{words.mMembersReportedPaid}</Text>
    </Card>
  );
}

/**
 * Title, meta and leading come from the item, so the type keeps a caller from passing them as
 * well. The other row props, such as `onPress`, go through untouched.
 */
export function Home19Row({ it, ...row }: { it: Home19Item } & Omit<RowProps, 'title' | 'meta' | 'leading'>) {
  const { text, meta, lead, leadNode } = it;
  // Only a lead of kind 'io' becomes a mark. A `leadNode` wins over it, and with neither of them
  // the row gets null as its leading part.
  const mark = lead?.k === 'io' ? <IoMark dir={lead.dir} icon={lead.icon} iconSize="xs" /> : null;
  return <Row wrap {...row} title={text} meta={meta} leading={leadNode ?? mark} />;
}

/**
 * An item without a key falls back to its position, which suits a list that keeps its order. The
 * handler passes the whole item back, so the caller can tell by its key which page to open.
 */
export const Home19Section1 = ({ whatItMeansForYouTitle, whatItMeansForYou, onOpen }: Home19Props) => (
  <>
    <SectionLabel text={whatItMeansForYouTitle} />
    <Card kind="list">
      {whatItMeansForYou.map((it, at) => (
        <Home19Row key={it.key ?? at} it={it} onPress={onOpen && (() => onOpen(it))} />
      ))}
    </Card>
  </>
);

/** Without `onLeave` support stands alone: a creator cannot leave. */
export function Home19Block4(props: Home19Props) {
  const words = useStrings().convMeB.home19;
  return (
    <ButtonRow style={styles.buttons}>
      {props.onLeave ? (
        <Button variant="secondary" title={words.actionLeave} {...buttonOf(props, 'onLeave')} />
      ) : null}
      <Button title={words.actionContactSupport} {...buttonOf(props, 'onContactSupport')} />
    </ButtonRow>
  );
}

/** A community that the platform has paused, and what that means for the reader. */
export const Home19 = (props: Home19Props) => (
  <Screen bar={<Home19Header {...props} />}>
    <Home19Card {...props} />
    <Home19Section1 {...props} />
    <Home19Block4 {...props} />
  </Screen>
);

/**
 * `flex: 1` with `minWidth: 0` lets the text column take the room beside the tile and still
 * shrink, so a long line is cut instead of widening the row.
 */
const styles = StyleSheet.create({
  card: { gap: 12, marginTop: 16 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  words: { flex: 1, minWidth: 0 },
  buttons: { marginTop: 20 },
});
