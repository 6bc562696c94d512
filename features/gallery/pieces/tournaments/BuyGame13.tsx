/*
 * Lays out the page of a cancelled tournament: a card with the organiser's message, a list of what
 * it means for the member, and a list of what comes next. Both lists draw their entries with the
 * same row component, but only the second passes on the handlers for opening a row and pressing
 * its button. All content comes from one record, with the fixed words taken from the strings.
 */
import { StyleSheet, View } from 'react-native';

import { fmt } from '@/core/format/fmt';
import { useStrings } from '@/core/locale/useStrings';
import { Card } from '@/kit/cards/Card';
import { KitTile } from '@/kit/cards/KitTile';
import { DesignAction } from '@/kit/design/DesignAction';
import type { RowItem } from '@/kit/design/RowItem';
import { IoMark } from '@/kit/marks/IoMark';
import { Tag } from '@/kit/marks/Tag';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Img } from '@/kit/pictures/Img';
import { Row, type RowProps } from '@/kit/rows/Row';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { font } from '@/kit/theme/font';
import { SubTop } from '@/kit/top/SubTop';

/**
 * The part of the shared row type that this page reads; other fields of RowItem are not accepted
 * in a literal.
 */
type GameRow = Pick<RowItem, 'key' | 'text' | 'meta' | 'lead' | 'leadNode' | 'action'>;

interface RowCalls {
  /**
   * Both callbacks receive the whole row, so one handler can serve a full list and tell the
   * entries apart.
   */
  onOpen?: (row: GameRow) => void;
  onAction?: (row: GameRow) => void;
}

export interface BuyGame13Record extends RowCalls {
  subPart?: string;
  onBack?: () => void;
  /** The organiser's photo. */
  imageGameCreator?: string | null;
  /** What the organiser wrote: how it begins, a date, and how it ends. */
  body?: string;
  /**
   * The date stands apart from the text around it. A space is put before it but none after it, so
   * body3 must bring its own if it starts with a word.
   */
  body2?: string;
  body3?: string;
  /** When that was written. */
  mPart?: string;
  /** What it means for the member. */
  rows1?: readonly GameRow[];
  /**
   * Required, since the section's label is drawn even when the list under it is empty.
   */
  nextUpTitle: string;
  nextUp?: readonly GameRow[];
}

const useWords = () => useStrings().convNiche.buyGame13;

export function BuyGame13Header({ subPart, onBack }: BuyGame13Record) {
  const words = useWords();
  return (
    <SubTop
      title={words.titleTournamentName}
      subtitle={fmt(words.subTournaments0, subPart)}
      onBack={onBack}
    />
  );
}

/**
 * The demo's message is joined to "Too few squads signed up. The cup moves to 9 January." Without
 * a photo address no room is kept for one, and the words take the full width.
 */
export function BuyGame13Card({ imageGameCreator, body, body2, body3, mPart }: BuyGame13Record) {
  const words = useWords();
  return (
    <Card style={styles.card}>
      <Tag tone="danger" label={words.tagCancelled} />
      <Text style={styles.title}>{words.t17ThisTournamentWonT}</Text>
      <View style={styles.message}>
        {imageGameCreator ? (
          <Img uri={imageGameCreator} w={32} h={32} contentFit="cover" style={styles.photo} />
        ) : null}
        <View style={styles.words}>
          <Text style={styles.body}>{fmt('{0} {1}{2}', body, body2, body3)}</Text>
          <Text variant="m" numberOfLines={1}>
            {fmt(words.mOrganiser0, mPart)}
          </Text>
        </View>
      </View>
    </Card>
  );
}

/**
 * The four props that the row works out itself are left out here, so a caller cannot set them by
 * way of the rest; others, such as wrap, go through to Row.
 */
interface BuyGame13RowProps extends Omit<RowProps, 'title' | 'meta' | 'leading' | 'right'>, RowCalls {
  row: GameRow;
}

/**
 * Draws two kinds of lead, io and tile; a missing lead or another kind gives nothing. The size
 * comes after the spread, so 44 holds even if the lead has a size of its own.
 */
function Lead({ lead }: Pick<GameRow, 'lead'>) {
  if (lead?.k === 'io') return <IoMark dir={lead.dir} icon={lead.icon} />;
  return lead?.k === 'tile' ? <KitTile {...lead} size={44} /> : null;
}

/**
 * A ready leadNode goes before lead, which is used only when the node is null or undefined. A
 * handler is wrapped only if there is one; otherwise onPress stays undefined, and Row and
 * DesignAction receive no empty function. The rest is spread last, so an onPress given there
 * replaces the one made from onOpen.
 */
export function BuyGame13Row({ row, onOpen, onAction, ...rest }: BuyGame13RowProps) {
  const { text, meta, lead, leadNode, action } = row;
  return (
    <Row
      leading={leadNode ?? <Lead lead={lead} />}
      title={text}
      meta={meta}
      right={action && <DesignAction {...action} onPress={onAction && (() => onAction(row))} />}
      onPress={onOpen && (() => onOpen(row))}
      {...rest}
    />
  );
}

/**
 * Rows without a key fall back to their place in the list, which suits a list that keeps its
 * order; one that is sorted or filtered needs real keys. A missing list draws an empty card.
 */
export const BuyGame13Card2 = ({ rows1 = [] }: BuyGame13Record) => (
  <Card kind="list">
    {rows1.map((row, at) => (
      <BuyGame13Row key={row.key ?? at} wrap row={row} />
    ))}
  </Card>
);

/**
 * The handlers are handed down unchanged, and each row binds itself to them.
 */
export const BuyGame13Section1 = ({ nextUpTitle, nextUp = [], onOpen, onAction }: BuyGame13Record) => (
  <>
    <SectionLabel text={nextUpTitle} />
    <Card kind="list">
      {nextUp.map((row, at) => (
        <BuyGame13Row key={row.key ?? at} row={row} onOpen={onOpen} onAction={onAction} />
      ))}
    </Card>
  </>
);

/** A tournament that was cancelled, and the next one. */
export const BuyGame13 = (record: BuyGame13Record) => (
  <>
    <BuyGame13Header {...record} />
    <BuyGame13Card {...record} />
    <BuyGame13Card2 {...record} />
    <BuyGame13Section1 {...record} />
  </>
);

/**
 * Sample values with both kinds of lead. The rows have no keys, so their places serve, and the
 * action has no handler of its own: a press needs onAction.
 */
export const buyGame13Demo: BuyGame13Record = {
  subPart: 'Respawn Room',
  imageGameCreator: '/v1/public/assets/f040b42b-dd0b-5767-aaa9-ab04aaf42dc8',
  body: 'Too few squads signed up. The cup moves to',
  body2: '9 January',
  body3: '.',
  mPart: '16 Dec',
  rows1: [
    {
      text: 'Nothing to refund',
      meta: 'Entry was free',
      lead: { k: 'io', dir: 'in', icon: 'check' },
    },
    {
      text: 'Your squad is free again',
      meta: 'Register it for another tournament',
      lead: { k: 'io', dir: 'in', icon: 'users' },
    },
  ],
  nextUpTitle: 'Next up',
  nextUp: [
    {
      text: 'Monsoon Cup 2',
      meta: 'Saturday · 13 of 16 squads',
      lead: { k: 'tile', icon: 'trophy', art: 'violet' },
      action: { label: 'Register', primary: true },
    },
  ],
};

/**
 * The radius is half of the photo's 32, which makes it round. The message text is at least 40
 * high, so a short one takes the same room as a slightly longer one.
 */
const styles = StyleSheet.create({
  card: { marginTop: 4, padding: 14, gap: 0, borderRadius: 18 },
  title: { ...typeStyle('heading'), fontFamily: font.rn.extrabold, marginTop: 8 },
  message: { flexDirection: 'row', alignItems: 'flex-start', gap: 10, marginTop: 8 },
  photo: { width: 32, height: 32, borderRadius: 16 },
  words: { flex: 1, minWidth: 0 },
  body: { width: '100%', minHeight: 40 },
});
