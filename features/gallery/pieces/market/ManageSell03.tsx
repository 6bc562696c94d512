/*
 * Draws the page where a seller looks after a product's options: a header, a line of purpose, the
 * option rows, one switch and a bar with a button. Everything that varies comes from the record,
 * and presses and toggles go straight back to the caller. The switch and the rows don't know of
 * each other, so a change to one shows in the other only if the caller passes new rows.
 */
import { fmt } from '@/core/format/fmt';
import { useStrings } from '@/core/locale/useStrings';
import { ActionBar } from '@/kit/buttons/ActionBar';
import { Button } from '@/kit/buttons/Button';
import { TopButton } from '@/kit/buttons/TopButton';
import { buttonOf, type DesignButtons } from '@/kit/design/designProps';
import { DesignRows } from '@/kit/design/DesignRows';
import type { RowItem } from '@/kit/design/RowItem';
import { FormCard } from '@/kit/fields/FormCard';
import { SwitchFormRow } from '@/kit/fields/SwitchFormRow';
import { PurposeLine } from '@/kit/page/PurposeLine';
import { SubTop } from '@/kit/top/SubTop';

/**
 * Adding has two entries with separate callbacks, onHeaderPlus for the corner and onAddAnOption
 * for the bar; a caller who wants both to do the same has to set both.
 */
export interface ManageSell03Record extends DesignButtons<'onAddAnOption'> {
  /** The product's name and the community's. */
  subPart1?: string;
  subPart2?: string;
  onBack?: () => void;
  onHeaderPlus?: () => void;
  rows1?: readonly RowItem[];
  onOpen?: (row: RowItem) => void;
  onAction?: (row: RowItem) => void;
  turnOffSoldOutOptionsOn?: boolean;
  turnOffSoldOutOptionsValue?: string;
  onToggleTurnOffSoldOutOptions?: (on: boolean) => void;
}

/**
 * The order of the two parts matters, as fmt receives them by position: the product first, then
 * the community. Without onHeaderPlus the right side is undefined and no plus is drawn.
 */
export function ManageSell03Header({ subPart1, subPart2, onBack, onHeaderPlus }: ManageSell03Record) {
  const words = useStrings().convMarketSell.manageSell03;
  return (
    <SubTop
      title={words.titleSizesAndOptions}
      subtitle={fmt(words.sub01, subPart1, subPart2)}
      onBack={onBack}
      right={onHeaderPlus && <TopButton kitIcon="plus" label={words.labelAdd} onPress={onHeaderPlus} />}
    />
  );
}

export const ManageSell03Purpose = () => (
  <PurposeLine text={useStrings().convMarketSell.manageSell03.purposeEachOptionHas} />
);

/**
 * A row reports in two ways: onOpen is for the row, onAction for the action it carries.
 */
export const ManageSell03Card = ({ rows1 = [], onOpen, onAction }: ManageSell03Record) => (
  <DesignRows rows={rows1} onOpen={onOpen} onAction={onAction} />
);

/**
 * The switch shows what the record says, off when nothing is set. A toggle hands the handler its
 * new state but stores nothing here, so the caller has to pass it back in turnOffSoldOutOptionsOn.
 */
export function ManageSell03Form(props: ManageSell03Record) {
  const label = useStrings().convMarketSell.manageSell03.labelTurnOffSoldOut;
  return (
    <FormCard>
      <SwitchFormRow
        label={label}
        value={props.turnOffSoldOutOptionsValue}
        on={props.turnOffSoldOutOptionsOn ?? false}
        onToggle={props.onToggleTurnOffSoldOutOptions}
      />
    </FormCard>
  );
}

export function ManageSell03ActionBar(props: ManageSell03Record) {
  const words = useStrings().convMarketSell.manageSell03;
  return (
    <ActionBar>
      <Button
        title={words.actionAddAnOption}
        kitIcon="plus"
        kitIconSize="s"
        {...buttonOf(props, 'onAddAnOption')}
      />
    </ActionBar>
  );
}

/** The sizes and options of a product. */
export const ManageSell03 = (record: ManageSell03Record) => (
  <>
    <ManageSell03Header {...record} />
    <ManageSell03Purpose />
    <ManageSell03Card {...record} />
    <ManageSell03Form {...record} />
    <ManageSell03ActionBar {...record} />
  </>
);

/**
 * The third row has a label at its end in place of an action. It is still listed although the
 * switch is on, because the rows are drawn as given and not filtered.
 */
export const manageSell03Demo: ManageSell03Record = {
  subPart1: 'Cotton kurta',
  subPart2: 'Loom and Leaf',
  rows1: [
    {
      text: 'S',
      meta: '₹1,240 · 4 in stock',
      lead: { k: 'tile', icon: 'gift', tone: 'violet' },
      action: { label: 'Edit' },
    },
    {
      text: 'M',
      meta: '₹1,240 · 8 in stock',
      lead: { k: 'tile', icon: 'gift', tone: 'violet' },
      action: { label: 'Edit' },
    },
    {
      text: 'L',
      meta: '₹1,340 · sold out',
      lead: { k: 'tile', icon: 'gift', tone: 'violet' },
      ends: [{ k: 'type-red', text: 'Sold out' }],
    },
  ],
  turnOffSoldOutOptionsOn: true,
  turnOffSoldOutOptionsValue: 'Hides them from buyers',
};
