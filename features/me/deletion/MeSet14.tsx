/*
 * Draws the page that says what deleting an account does, from the top bar down to the button that
 * asks for it. The sections take the same record and pick their own fields from it, so MeSet14
 * hands it on whole and a caller can also draw one section alone. No state is kept and no request
 * is sent here: the callbacks in the record do the work.
 */
import { fmt } from '@/core/format/fmt';
import { useStrings } from '@/core/locale/useStrings';
import { ActionBar } from '@/kit/buttons/ActionBar';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { buttonOf, type DesignButtons } from '@/kit/design/designProps';
import { DesignSteps, type StepsRecord } from '@/kit/design/DesignSteps';
import type { RowItem } from '@/kit/design/RowItem';
import { IoMark } from '@/kit/marks/IoMark';
import { purposeBlock } from '@/kit/page/purposeBlocks';
import { PurposeLine } from '@/kit/page/PurposeLine';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Row } from '@/kit/rows/Row';
import { SubTop } from '@/kit/top/SubTop';

type GoesRow = Pick<RowItem, 'key' | 'text' | 'meta' | 'lead' | 'leadNode'>;

export interface MeSet14Record extends StepsRecord, DesignButtons<'onDeleteMyAccount'> {
  subPart?: string;
  onBack?: () => void;
  /** How many days there are to take it back. */
  purposePart?: string;
  whatGoesTitle?: string;
  whatGoes?: readonly GoesRow[];
  /**
   * Gets the row that was touched. When it is missing, the rows are given no press handler at all.
   */
  onOpen?: (row: GoesRow) => void;
}

const useWords = () => useStrings().convMe.meSet14;

export function MeSet14Header({ subPart, onBack }: MeSet14Record) {
  const words = useWords();
  return (
    <SubTop title={words.titleDeleteAccount} subtitle={fmt(words.subSettings0, subPart)} onBack={onBack} />
  );
}

export const MeSet14Purpose = ({ purposePart }: MeSet14Record) => (
  <PurposeLine text={fmt(useWords().purposeDeletingRemovesYou, purposePart)} />
);
purposeBlock(MeSet14Purpose);

export const MeSet14Card = ({ steps, onStep }: MeSet14Record) => (
  <DesignSteps steps={steps} onStep={onStep} />
);

/**
 * A ready leadNode wins over the lead description. A lead of a kind other than io draws nothing,
 * because the comparison then yields false.
 */
export const MeSet14Row = ({ it, onOpen }: { it: GoesRow; onOpen?: () => void }) => (
  <Row
    wrap
    leading={it.leadNode ?? (it.lead?.k === 'io' && <IoMark {...it.lead} iconSize="xs" />)}
    title={it.text}
    meta={it.meta}
    onPress={onOpen}
  />
);

/**
 * A row without a key is known by its place in the list, which holds only while the order stays
 * the same. The title and the rows have defaults, so a record without them still draws an empty
 * card.
 */
export const MeSet14Section1 = ({ whatGoesTitle = '', whatGoes = [], onOpen }: MeSet14Record) => (
  <>
    <SectionLabel text={whatGoesTitle} />
    <Card kind="list">
      {whatGoes.map((row, at) => (
        <MeSet14Row key={row.key ?? at} it={row} onOpen={onOpen && (() => onOpen(row))} />
      ))}
    </Card>
  </>
);

/**
 * What buttonOf returns is spread last, so it would replace the variant or the title if it held a
 * prop of the same name.
 */
export const MeSet14Action = (props: MeSet14Record) => (
  <Button
    variant="danger"
    title={useWords().actionDeleteMyAccount}
    {...buttonOf(props, 'onDeleteMyAccount')}
  />
);

export const MeSet14ActionBar = (props: MeSet14Record) => (
  <ActionBar>
    <MeSet14Action {...props} />
  </ActionBar>
);

/** What deleting an account does, and when. */
export const MeSet14 = (record: MeSet14Record) => (
  <>
    <MeSet14Header {...record} />
    <MeSet14Purpose {...record} />
    <MeSet14Card {...record} />
    <MeSet14Section1 {...record} />
    <MeSet14ActionBar {...record} />
  </>
);
