/*
 * Draws the renewals page from a record of values and callbacks: a header, a purpose line, three
 * segments with counts, a list of rows, the steps after a failed payment and a second list. Which
 * segment is chosen lives with the caller, who gets onSeg and has to pass the matching rows1 back
 * in. Both lists go through Rows into ManageMoney07Row, which gathers a row's button and tags at
 * its right end.
 */
import { StyleSheet, View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { KitTile } from '@/kit/cards/KitTile';
import { Segmented } from '@/kit/choices/Segmented';
import { InCardContext } from '@/kit/contexts';
import { stepsOf } from '@/kit/design/designProps';
import type { EndItem, RowItem } from '@/kit/design/RowItem';
import { Tag } from '@/kit/marks/Tag';
import { purposeBlock } from '@/kit/page/purposeBlocks';
import { PurposeLine } from '@/kit/page/PurposeLine';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { PersonPhoto } from '@/kit/people/PersonPhoto';
import { Row, type RowProps } from '@/kit/rows/Row';
import { type StepItem, StepLine } from '@/kit/rows/StepLine';
import { useTheme } from '@/kit/theme/useTheme';

import { MoneyHead } from '../../designs/MoneyHead';

type OnRow = (row: RowItem) => void;

/**
 * `seg` is the position of the chosen segment: 0 failed, 1 due soon, 2 saved. That is the order of
 * RENEWAL_TABS in planFigures too.
 */
interface Segments {
  failedCount: number;
  dueSoonCount: number;
  savedCount: number;
  seg: number;
  onSeg: (seg: number) => void;
}

/**
 * The callback gets a step's position, not the step; stepsOf joins the two for StepLine.
 */
interface Steps {
  steps: readonly StepItem[];
  onStep?: (at: number) => void;
}

/**
 * onOpen is shared by both lists, while onAction goes to the rows of whatWeDoForYou and not to
 * rows1.
 */
export interface ManageMoney07Record extends Segments, Steps {
  subPart: string;
  onBack?: () => void;
  rows1: readonly RowItem[];
  onOpen?: OnRow;
  whatWeDoForYou: readonly RowItem[];
  onAction?: OnRow;
}

const useWords = () => useStrings().convMoney.manageMoney07;

export function ManageMoney07Header({ subPart, onBack }: ManageMoney07Record) {
  const { titleRenewals, subMoney0 } = useWords();
  return <MoneyHead title={titleRenewals} sub={subMoney0} subPart={subPart} onBack={onBack} />;
}

export const ManageMoney07Purpose = (_props: object) => (
  <PurposeLine text={useWords().purposeMonthlyPlansThat} />
);
purposeBlock(ManageMoney07Purpose);

/**
 * Segmented works with text keys and the page with numbers, so both directions are converted here:
 * a `seg` of 1 selects key '1', and a press on the third segment calls onSeg(2). The keys have to
 * stay numerals, or Number would give NaN.
 */
export function ManageMoney07Block3({ failedCount, dueSoonCount, savedCount, seg, onSeg }: Segments) {
  const { titleRenewals, segFailed, segDueSoon, segSaved } = useWords();
  return (
    <Segmented
      label={titleRenewals}
      value={String(seg)}
      onChange={(key) => onSeg(Number(key))}
      options={[
        { key: '0', label: segFailed, count: failedCount },
        { key: '1', label: segDueSoon, count: dueSoonCount },
        { key: '2', label: segSaved, count: savedCount },
      ]}
    />
  );
}

/**
 * Red and gold tags are drawn, and an end of another kind gives nothing. That is settled when this
 * component renders, so the row has already counted such an end as something to show.
 */
export function ManageMoney07End({ k, text }: EndItem) {
  if (k !== 'tag-red' && k !== 'tag-gold') return null;
  return <Tag label={text} tone={k === 'tag-red' ? 'danger' : 'gold'} style={{ alignSelf: 'center' }} />;
}

/**
 * Unlike the other fixed parts, `right` is not omitted. A caller that passes it replaces the
 * button and tags built by the row, because the rest is spread last.
 */
interface ManageMoney07RowProps extends Omit<RowProps, 'title' | 'meta' | 'leading'> {
  row: RowItem;
  onOpen?: OnRow;
  onAction?: OnRow;
}

export function ManageMoney07Row({ row, onOpen, onAction, ...rest }: ManageMoney07RowProps) {
  // The default lets a row without ends go through the same spread as one with them.
  const { text, meta, lead, leadNode, action, ends = [] } = row;
  // The button comes first and the tags follow. Without an action the first entry is undefined and
  // the filter drops it. The key "action" cannot clash with the tags, whose keys are positions.
  const end = [
    action && (
      <Button
        key="action"
        variant="mini"
        on="card"
        miniTone={action.primary ? 'p' : 'soft'}
        title={action.label}
        aria-label={`${action.label}, ${text}`}
        onPress={onAction && (() => onAction(row))}
      />
    ),
    ...ends.map((each, at) => <ManageMoney07End key={at} {...each} />),
  ].filter(Boolean);
  // An empty array would still count as something at the right, so it is turned into undefined.
  // Without onOpen the row gets no onPress at all.
  return (
    <Row
      title={text}
      meta={meta}
      leading={
        leadNode ??
        (lead?.k === 'photo' ? (
          <PersonPhoto name={lead.name} uri={lead.uri} size={40} />
        ) : lead?.k === 'tile' ? (
          <KitTile icon={lead.icon} tone={lead.tone} size={36} />
        ) : undefined)
      }
      right={end.length > 0 ? end : undefined}
      onPress={onOpen && (() => onOpen(row))}
      {...rest}
    />
  );
}

/**
 * Uses the position where a row has no key, which holds as long as such rows keep their order.
 */
const Rows = ({ rows, ...each }: { rows: readonly RowItem[]; onOpen?: OnRow; onAction?: OnRow }) => (
  <Card kind="list">
    {rows.map((row, at) => (
      <ManageMoney07Row key={row.key ?? at} row={row} {...each} />
    ))}
  </Card>
);

export const ManageMoney07Card = ({ rows1, onOpen }: Pick<ManageMoney07Record, 'rows1' | 'onOpen'>) => (
  <Rows rows={rows1} onOpen={onOpen} />
);

/** What happens after a payment failed, step by step. */
export function ManageMoney07Section1({ steps, onStep }: Steps) {
  const { c } = useTheme();
  // A theme without a shadow says 'none', which is left out of the style.
  const shadow = c.shadow.soft === 'none' ? undefined : c.shadow.soft;
  return (
    <View>
      <SectionLabel text={useWords().sectionWhatWeDo} />
      <View style={[styles.steps, { backgroundColor: c.sheet, boxShadow: shadow }]}>
        <InCardContext.Provider value>
          <StepLine flushEnd steps={stepsOf(steps, onStep)} />
        </InCardContext.Provider>
      </View>
    </View>
  );
}

/**
 * The one list here that passes onAction on, so the buttons on its rows report the row they belong
 * to.
 */
export const ManageMoney07Card2 = ({
  whatWeDoForYou,
  onOpen,
  onAction,
}: Pick<ManageMoney07Record, 'whatWeDoForYou' | 'onOpen' | 'onAction'>) => (
  <Rows rows={whatWeDoForYou} onOpen={onOpen} onAction={onAction} />
);

/** The renewals that need a look. */
export const ManageMoney07 = (props: ManageMoney07Record) => (
  <View style={{ gap: 12 }}>
    <ManageMoney07Header {...props} />
    <ManageMoney07Purpose {...props} />
    <ManageMoney07Block3 {...props} />
    <ManageMoney07Card {...props} />
    <ManageMoney07Section1 {...props} />
    <ManageMoney07Card2 {...props} />
  </View>
);

const styles = StyleSheet.create({ steps: { padding: 14, borderRadius: 18, borderCurve: 'continuous' } });
