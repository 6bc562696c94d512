/*
 * Draws the page where a creator runs custom orders: general rows with actions and a switch, a
 * list of styles with a button to add one, and a note on fees. One record feeds the parts, and
 * changes go back through its callbacks. Both lists share one kind of row, which draws logos
 * itself and drops end marks that are not gold. No state is held here, so a switch shows what the
 * record says.
 */
import { fmt } from '@/core/format/fmt';
import { useStrings } from '@/core/locale/useStrings';
import { Card } from '@/kit/cards/Card';
import { Note } from '@/kit/cards/Note';
import { DesignRow } from '@/kit/design/DesignRow';
import type { EndItem, RowCallbacks, RowItem } from '@/kit/design/RowItem';
import { Logo } from '@/kit/marks/Logo';
import { Tag } from '@/kit/marks/Tag';
import { PurposeLine } from '@/kit/page/PurposeLine';
import { SectionLabel } from '@/kit/page/SectionLabel';
import type { RowProps } from '@/kit/rows/Row';
import { SubTop } from '@/kit/top/SubTop';

/**
 * Takes all the row callbacks, onToggle included, since the first list has a switch. The one set
 * of callbacks serves both lists, so a handler has to tell from what it is given which row was
 * meant.
 */
export interface ManageSell24Record extends RowCallbacks {
  subPart?: string;
  onBack?: () => void;
  rows1?: readonly RowItem[];
  /**
   * The label over the styles comes from the caller, unlike the label of its button, which is in
   * the strings.
   */
  yourStylesTitle?: string;
  yourStyles?: readonly RowItem[];
  /**
   * Called by the button beside that label, not by a row.
   */
  onNewStyleYourStyles?: () => void;
  /** The creator's own fee: "10%". */
  feePart?: string;
}

export function ManageSell24Header({ subPart, onBack }: ManageSell24Record) {
  const words = useStrings().convMarketSell.manageSell24;
  return (
    <SubTop title={words.titleCustomOrders} subtitle={fmt(words.subSelling0, subPart)} onBack={onBack} />
  );
}

export const ManageSell24Purpose = () => (
  <PurposeLine text={useStrings().convMarketSell.manageSell24.purposeStylesMembersCan} />
);

/**
 * Draws a gold tag, centred on the cross axis so that it isn't stretched, and nothing for other
 * kinds.
 */
export const ManageSell24End = ({ k, text }: EndItem) =>
  k === 'tag-gold' ? <Tag label={text} tone="gold" style={{ alignSelf: 'center' }} /> : null;

type ManageSell24RowProps = Omit<RowProps, 'title' | 'meta' | 'leading'> & RowCallbacks & { it: RowItem };

/**
 * Adapts an item before it reaches DesignRow. The item is copied with its new fields, so the
 * caller's object stays unchanged.
 */
export function ManageSell24Row({ it, ...rest }: ManageSell24RowProps) {
  // A logo lead is drawn here at size 40. Other leads give undefined and are left to DesignRow; a
  // leadNode that the item brings itself wins over both.
  const logo = it.lead?.k === 'logo' ? <Logo {...it.lead} size={40} /> : undefined;
  // Of all marks, only the gold one has a place here.
  const ends = it.ends?.filter(({ k }) => k === 'tag-gold');
  return <DesignRow row={{ ...it, ends, leadNode: it.leadNode ?? logo }} {...rest} />;
}

/**
 * Passes on all three callbacks, as a row may open, act or switch: "Take orders" in the sample is
 * a switch.
 */
export const ManageSell24Card = ({ rows1 = [], onOpen, onAction, onToggle }: ManageSell24Record) => (
  <Card kind="list">
    {rows1.map((it, at) => (
      <ManageSell24Row key={it.key ?? at} it={it} {...{ onOpen, onAction, onToggle }} />
    ))}
  </Card>
);

/**
 * Styles can be opened or acted on, but get no onToggle, so a switch placed in this list would
 * have no handler. Without styles the heading and its button stay, so a first one can still be
 * added.
 */
export function ManageSell24Section1(props: ManageSell24Record) {
  const { yourStylesTitle = '', yourStyles = [], onNewStyleYourStyles, onOpen, onAction } = props;
  const words = useStrings().convMarketSell.manageSell24;
  return (
    <>
      <SectionLabel
        text={yourStylesTitle}
        action={words.actionNewStyle}
        actionIcon="plus"
        actionMini
        onAction={onNewStyleYourStyles}
      />
      <Card kind="list">
        {yourStyles.map((it, at) => (
          <ManageSell24Row key={it.key ?? at} it={it} onOpen={onOpen} onAction={onAction} />
        ))}
      </Card>
    </>
  );
}

/**
 * feePart is ready text with its percent sign, filled into the note; the rest of the sentence
 * comes from the strings.
 */
export const ManageSell24Note = ({ feePart }: ManageSell24Record) => (
  <Note kitIcon="info" text={fmt(useStrings().convMarketSell.manageSell24.noteZelmoraFee8, feePart)} />
);

/** What a creator makes to order. */
export const ManageSell24 = (record: ManageSell24Record) => (
  <>
    <ManageSell24Header {...record} />
    <ManageSell24Purpose />
    <ManageSell24Card {...record} />
    <ManageSell24Section1 {...record} />
    <ManageSell24Note {...record} />
  </>
);

/**
 * Covers the kinds of row the page draws: an action, a switch, a gold mark and, for the paused
 * style, a row with none of them.
 */
export const manageSell24Demo: ManageSell24Record = {
  subPart: 'Paper Portraits',
  feePart: '10%',
  rows1: [
    {
      text: 'Orders',
      meta: '2 wait for you',
      lead: { k: 'tile', icon: 'box', tone: 'blue' },
      action: { label: 'Open', primary: true },
    },
    { text: 'Take orders', lead: { k: 'tile', icon: 'bag', tone: 'green' }, toggle: true },
    {
      text: 'Orders a month',
      meta: '4 of 8 taken',
      lead: { k: 'tile', icon: 'cal', tone: 'violet' },
      ends: [{ k: 'tag-gold', text: '4 left' }],
    },
  ],
  yourStylesTitle: 'Your styles',
  yourStyles: [
    {
      text: 'Watercolour family · ₹1,800',
      meta: 'Ready in 7 days · 2 changes',
      lead: { k: 'tile', icon: 'image', tone: 'orange' },
      action: { label: 'More' },
    },
    {
      text: 'Pencil pet · ₹650',
      meta: 'Paused',
      lead: { k: 'tile', icon: 'image', tone: 'orange' },
    },
  ],
};
