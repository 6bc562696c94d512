import { fmt } from '@/core/format/fmt';
import { useStrings } from '@/core/locale/useStrings';
import { ActionBar } from '@/kit/buttons/ActionBar';
import { Button } from '@/kit/buttons/Button';
import { ButtonRow } from '@/kit/buttons/ButtonRow';
import { TopButton } from '@/kit/buttons/TopButton';
import { Card } from '@/kit/cards/Card';
import { buttonOf, type DesignButtons } from '@/kit/design/designProps';
import { DesignRow } from '@/kit/design/DesignRow';
import type { RowItem } from '@/kit/design/RowItem';
import { purposeBlock } from '@/kit/page/purposeBlocks';
import { PurposeLine } from '@/kit/page/PurposeLine';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { SubTop } from '@/kit/top/SubTop';

export interface BuyCook05Record extends DesignButtons<'onClearTicked' | 'onShareToWhatsApp'> {
  subPart?: string;
  onBack?: () => void;
  onHeaderMore?: () => void;
  parentGap?: number;
  masalaChaiServesTitle?: string;
  masalaChaiServes?: readonly RowItem[];
  kandaPohaServesTitle?: string;
  kandaPohaServes?: readonly RowItem[];
  onOpen?: (row: RowItem) => void;
}

export function BuyCook05Header({ subPart, onBack, onHeaderMore }: BuyCook05Record) {
  const words = useStrings().convNicheB.buyCook05;
  return (
    <SubTop
      title={words.titleShoppingList}
      subtitle={fmt(words.subRecipes0, subPart)}
      onBack={onBack}
      right={
        onHeaderMore && <TopButton kitIcon="more" label={words.labelMoreOptions} onPress={onHeaderMore} />
      }
    />
  );
}

export const BuyCook05Purpose = ({ parentGap }: BuyCook05Record) => (
  <PurposeLine parentGap={parentGap} text={useStrings().convNicheB.buyCook05.purposeFromTheRecipes} />
);
purposeBlock(BuyCook05Purpose);

interface SectionProps {
  title?: string;
  rows?: readonly RowItem[];
  onOpen?: (row: RowItem) => void;
}

const Section = ({ title = '', rows = [], onOpen }: SectionProps) => (
  <>
    <SectionLabel text={title} />
    <Card kind="list">
      {rows.map((row, at) => (
        <DesignRow key={row.key ?? at} row={row} onOpen={onOpen} />
      ))}
    </Card>
  </>
);

/** The two buttons under the list. */
export function BuyCook05Buttons(record: BuyCook05Record) {
  const words = useStrings().convNicheB.buyCook05;
  return (
    <ButtonRow>
      <Button variant="secondary" title={words.actionClearTicked} {...buttonOf(record, 'onClearTicked')} />
      <Button
        kitIcon="shareArrow"
        title={words.actionShareToWhatsApp}
        {...buttonOf(record, 'onShareToWhatsApp')}
      />
    </ButtonRow>
  );
}

const BuyCook05Section1 = ({ masalaChaiServesTitle, masalaChaiServes, onOpen }: BuyCook05Record) => (
  <Section title={masalaChaiServesTitle} rows={masalaChaiServes} onOpen={onOpen} />
);

const BuyCook05Section2 = ({ kandaPohaServesTitle, kandaPohaServes, onOpen }: BuyCook05Record) => (
  <Section title={kandaPohaServesTitle} rows={kandaPohaServes} onOpen={onOpen} />
);

const BuyCook05ActionBar = (record: BuyCook05Record) => (
  <ActionBar>
    <BuyCook05Buttons {...record} />
  </ActionBar>
);

/** What to buy for two recipes. */
export const BuyCook05 = (record: BuyCook05Record) => (
  <>
    <BuyCook05Header {...record} />
    <BuyCook05Purpose {...record} />
    <BuyCook05Section1 {...record} />
    <BuyCook05Section2 {...record} />
    <BuyCook05ActionBar {...record} />
  </>
);

const amount = (text: string, value: string): RowItem => ({ text, ends: [{ k: 'val', text: value }] });

export const buyCook05Demo: BuyCook05Record = {
  subPart: 'Tadka Table',
  masalaChaiServesTitle: 'Masala chai · serves 2',
  masalaChaiServes: [amount('Milk', '250 ml'), amount('Tea', '2 tsp'), amount('Ginger', '1 inch')],
  kandaPohaServesTitle: 'Kanda poha · serves 3',
  kandaPohaServes: [
    amount('Poha', '2 cups'),
    amount('Onions', '2'),
    amount('Peanuts', '¼ cup'),
    amount('Lemon', '1'),
  ],
};
