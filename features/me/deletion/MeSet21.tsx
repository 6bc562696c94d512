/*
 * Draws what has to be finished before an account can be deleted: a summary card, the list of
 * blockers and a fixed note. The sections share one record, which MeSet21 passes on whole, except
 * to the note, which needs only its own words. Touches go back to the caller in two ways, onOpen
 * for the row and onAction for the button in it, both with the row concerned. No state is kept
 * here.
 */
import { StyleSheet, View } from 'react-native';

import { fmt } from '@/core/format/fmt';
import { useStrings } from '@/core/locale/useStrings';
import { Card } from '@/kit/cards/Card';
import { KitTile } from '@/kit/cards/KitTile';
import { Note } from '@/kit/cards/Note';
import { DesignAction } from '@/kit/design/DesignAction';
import type { RowItem } from '@/kit/design/RowItem';
import { Row } from '@/kit/rows/Row';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';
import { SubTop } from '@/kit/top/SubTop';

export type BlockerRow = Pick<RowItem, 'key' | 'text' | 'meta' | 'lead' | 'leadNode' | 'action'>;

export interface MeSet21Record {
  subPart?: string;
  onBack?: () => void;
  /** How much has to be finished first. */
  t17?: string;
  /** "1 of 3" */
  spanPart?: string;
  rows1?: readonly BlockerRow[];
  onOpen?: (row: BlockerRow) => void;
  onAction?: (row: BlockerRow) => void;
}

const useWords = () => useStrings().convMe.meSet21;

export function MeSet21Header({ subPart, onBack }: MeSet21Record) {
  const words = useWords();
  return (
    <SubTop title={words.titleDeleteAccount} subtitle={fmt(words.subAccount0, subPart)} onBack={onBack} />
  );
}

/**
 * The title takes the free width and the pill keeps its own, so a long t17 wraps instead of
 * pushing the pill out of the card. The title arrives ready-made from the caller, while the pill
 * runs spanPart through the translated words.
 */
export function MeSet21Card({ t17, spanPart }: MeSet21Record) {
  const { c } = useTheme();
  const words = useWords();
  return (
    <Card style={{ gap: 6 }}>
      <View style={styles.line}>
        <Text role="heading" style={[typeStyle('section'), styles.title, { color: c.ink }]}>
          {t17}
        </Text>
        <View style={[styles.pill, { backgroundColor: c.gold.tint }]}>
          <Text style={[typeStyle('pill'), { color: c.gold.ink }]}>{fmt(words.span0Done, spanPart)}</Text>
        </View>
      </View>
      <Text style={[typeStyle('meta'), { color: c.meta }]}>{words.mMoneyIsStill}</Text>
    </Card>
  );
}

interface MeSet21RowProps {
  it: BlockerRow;
  onOpen?: () => void;
  onAction?: () => void;
}

/**
 * A ready leadNode wins, and a lead is drawn only when its kind is tile. The size follows the
 * spread, so it stays 36 whatever the lead says. In the same way onPress replaces any handler that
 * the action carries, even with undefined when onAction is missing.
 */
export const MeSet21Row = ({ it, onOpen, onAction }: MeSet21RowProps) => (
  <Row
    topAligned
    wrap
    leading={it.leadNode ?? (it.lead?.k === 'tile' && <KitTile {...it.lead} size={36} />)}
    title={it.text}
    meta={it.meta}
    right={it.action ? <DesignAction {...it.action} onPress={onAction} /> : null}
    onPress={onOpen}
  />
);

/**
 * Each handler is wrapped only if it was given, so a missing one reaches the row as undefined and
 * not as a function that does nothing.
 */
export const MeSet21Card2 = ({ rows1 = [], onOpen, onAction }: MeSet21Record) => (
  <Card kind="list">
    {rows1.map((row, at) => (
      <MeSet21Row
        key={row.key ?? at}
        it={row}
        onOpen={onOpen && (() => onOpen(row))}
        onAction={onAction && (() => onAction(row))}
      />
    ))}
  </Card>
);

export const MeSet21Note = () => <Note kitIcon="info" text={useWords().noteCreatorsAlsoNeed} />;

/** What has to be finished before an account can go. */
export const MeSet21 = (record: MeSet21Record) => (
  <>
    <MeSet21Header {...record} />
    <MeSet21Card {...record} />
    <MeSet21Card2 {...record} />
    <MeSet21Note />
  </>
);

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  title: { flex: 1, minWidth: 0 },
  pill: { paddingVertical: 3, paddingHorizontal: 10, borderRadius: 10 },
});
