/*
 * Draws the parts of the devices page from plain records and holds no state or requests of its
 * own. The parts share one record type whose fields are all optional, so a page can pass each part
 * just the fields it uses, or give one record to the component that stacks them all. Handlers
 * travel down from the record to the rows, which bind them to their own row on the way. Fixed
 * wording comes from the strings, with the changing bits filled in by fmt.
 */
import { StyleSheet, View } from 'react-native';

import { fmt } from '@/core/format/fmt';
import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { KitTile } from '@/kit/cards/KitTile';
import { DesignAction } from '@/kit/design/DesignAction';
import { buttonOf, type DesignButtons } from '@/kit/design/designProps';
import type { EndItem, RowItem } from '@/kit/design/RowItem';
import { Tag } from '@/kit/marks/Tag';
import { purposeBlock } from '@/kit/page/purposeBlocks';
import { PurposeLine } from '@/kit/page/PurposeLine';
import { Row } from '@/kit/rows/Row';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';
import { SubTop } from '@/kit/top/SubTop';

export type DeviceRow = Pick<RowItem, 'key' | 'text' | 'meta' | 'lead' | 'leadNode' | 'ends' | 'action'>;

/**
 * The type argument names the handler that has a button; the page passes that button's state, such
 * as loading, under the same name in buttons.
 */
export interface MeSet07Record extends DesignButtons<'onSignOutOfAllOtherDevices'> {
  subPart?: string;
  /** On how many devices paid courses play. */
  purposePart?: string;
  /** "2 of 2" */
  hPart?: string;
  /** All that may be used are. */
  isFull?: boolean;
  rows1?: readonly DeviceRow[];
  onBack?: () => void;
  onOpen?: (row: DeviceRow) => void;
  /**
   * Receives the whole row, so a caller that has to know which device was pressed must give its
   * rows a key.
   */
  onAction?: (row: DeviceRow) => void;
  onRowRow1?: () => void;
}

const useWords = () => useStrings().convMe.meSet07;

export function MeSet07Header({ subPart, onBack }: MeSet07Record) {
  const words = useWords();
  return <SubTop title={words.titleDevices} subtitle={fmt(words.subSettings0, subPart)} onBack={onBack} />;
}

export const MeSet07Purpose = ({ purposePart }: MeSet07Record) => (
  <PurposeLine text={fmt(useWords().purposePaidCoursesPlay, purposePart)} />
);
// Runs once as the module loads, and has to stay below the component, since a const cannot be read
// before its own line.
purposeBlock(MeSet07Purpose);

/**
 * isFull counts as true when left out, so a caller with room to spare must pass false to hide the
 * tag.
 */
export function MeSet07Card({ hPart, isFull = true }: MeSet07Record) {
  const { c } = useTheme();
  const words = useWords();
  return (
    <Card style={styles.usage}>
      <Text numberOfLines={1} style={[typeStyle('row'), styles.grows, { color: c.ink }]}>
        {fmt(words.hSignedInOn, hPart)}
      </Text>
      {isFull ? <Tag label={words.tagFull} tone="gold" /> : null}
    </Card>
  );
}

/**
 * Draws an end only for 'tag-green'; other kinds give nothing.
 */
export const MeSet07End = ({ k, text }: EndItem) =>
  k === 'tag-green' ? <Tag label={text} tone="mint" /> : null;

/**
 * The handlers take no argument because the list has already bound the row.
 */
interface MeSet07RowProps {
  it: DeviceRow;
  onOpen?: () => void;
  onAction?: () => void;
}

/**
 * A ready leadNode wins over lead, and lead is drawn only when it is a tile. The right side is
 * left out when there is neither an action nor an end. Ends are keyed by their text, so two ends
 * in one row need different texts.
 */
export const MeSet07Row = ({ it, onOpen, onAction }: MeSet07RowProps) => (
  <Row
    wrap
    leading={it.leadNode ?? (it.lead?.k === 'tile' && <KitTile {...it.lead} size={36} />)}
    title={it.text}
    meta={it.meta}
    right={
      it.action || it.ends ? (
        <View style={styles.ends}>
          {it.action ? <DesignAction {...it.action} onPress={onAction} /> : null}
          {it.ends?.map((end) => (
            <MeSet07End key={end.text} {...end} />
          ))}
        </View>
      ) : null
    }
    onPress={onOpen}
  />
);

/**
 * A row without a key falls back to its position, which suits only lists that keep their order.
 * Handlers are wrapped only if given, so a row without onOpen gets undefined and not a function
 * that does nothing.
 */
export const MeSet07Card2 = ({ rows1 = [], onOpen, onAction }: MeSet07Record) => (
  <Card kind="list">
    {rows1.map((row, at) => (
      <MeSet07Row
        key={row.key ?? at}
        it={row}
        onOpen={onOpen && (() => onOpen(row))}
        onAction={onAction && (() => onAction(row))}
      />
    ))}
  </Card>
);

export const MeSet07Block5 = (props: MeSet07Record) => (
  <Button
    variant="secondary"
    title={useWords().actionSignOutOf}
    {...buttonOf(props, 'onSignOutOfAllOtherDevices')}
  />
);

export function MeSet07Block6() {
  const { c } = useTheme();
  return <Text style={[typeStyle('meta'), { color: c.meta }]}>{useWords().mEndsEveryOther}</Text>;
}

/**
 * A single fixed row; only its press handler comes from the record.
 */
export function MeSet07Card3({ onRowRow1 }: MeSet07Record) {
  const words = useWords();
  return (
    <Card kind="list">
      <Row
        leading={<KitTile icon="qr" tone="violet" size={36} />}
        title={words.row1LogInOn}
        meta={words.row1MetaScanACode}
        chevron
        onPress={onRowRow1}
      />
    </Card>
  );
}

/** Where a person is signed in. */
export const MeSet07 = (record: MeSet07Record) => (
  <>
    <MeSet07Header {...record} />
    <MeSet07Purpose {...record} />
    <MeSet07Card {...record} />
    <MeSet07Card2 {...record} />
    <MeSet07Block5 {...record} />
    <MeSet07Block6 />
    <MeSet07Card3 {...record} />
  </>
);

const styles = StyleSheet.create({
  usage: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  grows: { flex: 1, minWidth: 0 },
  ends: { flexDirection: 'row', alignItems: 'center', gap: 8 },
});
