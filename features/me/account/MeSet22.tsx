/*
 * Draws the parts of the page where a person downloads their data, from one shared record and
 * without state of its own. Two lists use the same row and card: what a copy contains, and the
 * copies that are ready. Between them stand the steps of the preparation, and a button that asks
 * for a new copy closes the page.
 */
import { fmt } from '@/core/format/fmt';
import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { KitTile } from '@/kit/cards/KitTile';
import { DesignAction } from '@/kit/design/DesignAction';
import { buttonOf, type DesignButtons } from '@/kit/design/designProps';
import { DesignSteps, type StepsRecord } from '@/kit/design/DesignSteps';
import type { RowItem } from '@/kit/design/RowItem';
import { purposeBlock } from '@/kit/page/purposeBlocks';
import { PurposeLine } from '@/kit/page/PurposeLine';
import { Row } from '@/kit/rows/Row';
import { SubTop } from '@/kit/top/SubTop';

/**
 * Narrower than the kit's row: it has no ends, so the right side can hold only an action.
 */
type CopyRow = Pick<RowItem, 'key' | 'text' | 'meta' | 'lead' | 'leadNode' | 'action'>;

export interface MeSet22Record extends StepsRecord, DesignButtons<'onPrepareANewCopy'> {
  subPart?: string;
  onBack?: () => void;
  /** What the copy holds. */
  rows1?: readonly CopyRow[];
  /** The copies that are there. */
  rows2?: readonly CopyRow[];
  onOpen?: (row: CopyRow) => void;
  /**
   * Reaches only the rows2 list; the rows1 list is given onOpen alone.
   */
  onAction?: (row: CopyRow) => void;
}

const useWords = () => useStrings().convMe.meSet22;

export function MeSet22Header({ subPart, onBack }: MeSet22Record) {
  const words = useWords();
  return (
    <SubTop title={words.titleDownloadMyData} subtitle={fmt(words.subPrivacy0, subPart)} onBack={onBack} />
  );
}

export const MeSet22Purpose = () => <PurposeLine text={useWords().purposeACopyOf} />;
// Needs the component above to be defined already, as it runs while the module loads.
purposeBlock(MeSet22Purpose);

interface MeSet22RowProps {
  it: CopyRow;
  onOpen?: () => void;
  onAction?: () => void;
}

/**
 * leadNode goes before lead, and a lead that is not a tile draws nothing.
 */
export const MeSet22Row = ({ it, onOpen, onAction }: MeSet22RowProps) => (
  <Row
    leading={it.leadNode ?? (it.lead?.k === 'tile' && <KitTile {...it.lead} size={36} />)}
    title={it.text}
    meta={it.meta}
    right={it.action ? <DesignAction {...it.action} onPress={onAction} /> : null}
    onPress={onOpen}
  />
);

/**
 * No rows means no card at all, so a page can pass an empty list until there is something to show.
 * Position stands in for a missing key, and absent handlers stay undefined.
 */
const Rows = ({ rows = [], onOpen, onAction }: MeSet22Record & { rows?: readonly CopyRow[] }) =>
  rows.length > 0 ? (
    <Card kind="list">
      {rows.map((row, at) => (
        <MeSet22Row
          key={row.key ?? at}
          it={row}
          onOpen={onOpen && (() => onOpen(row))}
          onAction={onAction && (() => onAction(row))}
        />
      ))}
    </Card>
  ) : null;

/**
 * Passes no onAction, so an action set on a rows1 row would have no handler.
 */
export const MeSet22Card = ({ rows1, onOpen }: MeSet22Record) => <Rows rows={rows1} onOpen={onOpen} />;

export const MeSet22Card2 = ({ steps, onStep }: MeSet22Record) => (
  <DesignSteps steps={steps} onStep={onStep} />
);

export const MeSet22Card3 = ({ rows2, onOpen, onAction }: MeSet22Record) => (
  <Rows rows={rows2} onOpen={onOpen} onAction={onAction} />
);

/**
 * The handler and its loading state are both looked up under this one name.
 */
export const MeSet22Block6 = (props: MeSet22Record) => (
  <Button title={useWords().actionPrepareANew} {...buttonOf(props, 'onPrepareANewCopy')} />
);

/** A copy of everything that is known of a person. */
export const MeSet22 = (record: MeSet22Record) => (
  <>
    <MeSet22Header {...record} />
    <MeSet22Purpose />
    <MeSet22Card {...record} />
    <MeSet22Card2 {...record} />
    <MeSet22Card3 {...record} />
    <MeSet22Block6 {...record} />
  </>
);
