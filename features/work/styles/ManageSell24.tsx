/*
 * Draws a selling page from separate pieces that share one record type, each reading only its own
 * fields. The pieces keep no state: rows come in ready built, and presses go out through the
 * callbacks. CreatorStyles places the card, the section and the note itself, while ManageSell24
 * stacks all the pieces from one record. In that stack onOpen and onAction serve both lists, so a
 * handler has to tell the rows apart.
 */
import { View } from 'react-native';

import { fmt } from '@/core/format/fmt';
import { useStrings } from '@/core/locale/useStrings';
import { Note } from '@/kit/cards/Note';
import { DesignRows } from '@/kit/design/DesignRows';
import type { RowItem } from '@/kit/design/RowItem';
import { PurposeLine } from '@/kit/page/PurposeLine';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { SubTop } from '@/kit/top/SubTop';

/**
 * Each field is optional because a piece takes the whole type but needs only part of it. Missing
 * lists and a missing title or fee become empty values inside the pieces.
 */
export interface ManageSell24Record {
  subPart?: string;
  onBack?: () => void;
  rows1?: readonly RowItem[];
  onOpen?: (row: RowItem) => void;
  onAction?: (row: RowItem) => void;
  onToggle?: (row: RowItem, on: boolean) => void;
  yourStylesTitle?: string;
  yourStyles?: readonly RowItem[];
  onNewStyleYourStyles?: () => void;
  /** "10%" */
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
 * The toggle callback gets the row and its new state, and only this list passes it on.
 */
export const ManageSell24Card = ({ rows1 = [], onOpen, onAction, onToggle }: ManageSell24Record) => (
  <DesignRows wrap rows={rows1} onOpen={onOpen} onAction={onAction} onToggle={onToggle} />
);

/**
 * An empty list leaves the label and its new-style action in place, so a first style can still be
 * started. The lead size of 40 matches the 40 by 40 covers and tiles that CreatorStyles builds.
 */
export function ManageSell24Section1(props: ManageSell24Record) {
  const { yourStylesTitle = '', yourStyles = [], onNewStyleYourStyles, onOpen, onAction } = props;
  const words = useStrings().convMarketSell.manageSell24;
  return (
    <View>
      <SectionLabel
        text={yourStylesTitle}
        action={words.actionNewStyle}
        actionIcon="plus"
        actionMini
        onAction={onNewStyleYourStyles}
      />
      {yourStyles.length > 0 ? (
        <DesignRows wrap rows={yourStyles} onOpen={onOpen} onAction={onAction} leadSize={40} />
      ) : null}
    </View>
  );
}

export const ManageSell24Note = ({ feePart = '' }: ManageSell24Record) => (
  <Note kitIcon="info" text={fmt(useStrings().convMarketSell.manageSell24.noteZelmoraFee8, feePart)} />
);

/** What a creator makes to order, and whether orders are taken. */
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
 * These rows carry no key, so a handler that picks by key, as those in CreatorStyles do, cannot
 * tell them apart.
 */
export const manageSell24Demo: ManageSell24Record = {
  subPart: 'Loom and Leaf',
  rows1: [
    { text: 'Orders', meta: '2 new requests', lead: { k: 'tile', icon: 'box', tone: 'blue' } },
    { text: 'Take orders', meta: 'Members can order now', toggle: true },
    { text: 'Monthly limit', meta: '8 a month · 3 left', action: { label: 'Change' } },
  ],
  yourStylesTitle: 'Your styles · 2',
  yourStyles: [
    {
      text: 'A shawl in your colours · ₹2,499',
      meta: 'Ready in 14 days · 1 free change',
      lead: { k: 'tile', icon: 'image', tone: 'green' },
      action: { label: 'More' },
    },
    {
      text: 'Your initials on a scarf · ₹899',
      meta: 'Ready in 5 days',
      lead: { k: 'tile', icon: 'image', tone: 'gold' },
      ends: [{ k: 'tag-gold', text: 'New' }],
    },
  ],
  feePart: '10%',
};
