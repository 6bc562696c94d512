/*
 * Builds a team page from small exported pieces that can also be used apart: Team.tsx takes the
 * purpose line, the role section and the note, and draws its own list. ManageMem07 assembles the
 * whole page by spreading one record into the pieces, each of which reads the fields it needs.
 * Data flows down only, and presses go back through the optional handlers of that record.
 */
import { fmt } from '@/core/format/fmt';
import { useStrings } from '@/core/locale/useStrings';
import { TopButton } from '@/kit/buttons/TopButton';
import { Card } from '@/kit/cards/Card';
import { Note } from '@/kit/cards/Note';
import type { RowItem } from '@/kit/design/RowItem';
import { Tag } from '@/kit/marks/Tag';
import { PurposeLine } from '@/kit/page/PurposeLine';
import { Screen } from '@/kit/page/Screen';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Stack } from '@/kit/page/Stack';
import { PersonPhoto } from '@/kit/people/PersonPhoto';
import { Row, type RowProps } from '@/kit/rows/Row';
import { SubTop } from '@/kit/top/SubTop';

type TeamItem = Pick<RowItem, 'key' | 'text' | 'meta' | 'ends' | 'lead' | 'leadNode'>;

/**
 * Every field is optional because one record serves all the pieces. A caller using a single piece
 * passes just what that piece reads.
 */
export interface ManageMem07Record {
  subPart?: string;
  purposePart?: string;
  onHeaderPlus?: () => void;
  onBack?: () => void;
  rows1?: readonly TeamItem[];
  onOpen?: (row: TeamItem) => void;
  /** Moderator, content manager and owner. */
  onRowRow1?: () => void;
  onRowRow2?: () => void;
  onRowRow3?: () => void;
}

/**
 * The row props are partial since the row fills in title, meta and the rest from the item itself.
 */
interface RowInput extends Partial<Omit<RowProps, 'onPress'>> {
  it: TeamItem;
  onOpen?: (row: TeamItem) => void;
  onAction?: unknown;
  onToggle?: unknown;
  onStep?: unknown;
}

/**
 * This is a hook, so call it unconditionally while rendering, also where it sits inside JSX as in
 * the purpose line and the note.
 */
const useWords = () => useStrings().convMembers.manageMem07;

export function ManageMem07Header({ subPart, onHeaderPlus, onBack }: ManageMem07Record) {
  const words = useWords();
  return (
    <SubTop
      title={words.titleTeam}
      subtitle={fmt(words.subMembers0, subPart)}
      onBack={onBack}
      right={onHeaderPlus && <TopButton kitIcon="plus" label={words.labelAdd} onPress={onHeaderPlus} />}
    />
  );
}

export const ManageMem07Purpose = ({ purposePart }: ManageMem07Record) => (
  <PurposeLine text={fmt(useWords().purposePeopleWhoHelp, purposePart)} />
);

/**
 * An end whose k is not 'tag' draws nothing, so a new kind of end needs its own branch here.
 */
export const ManageMem07End = ({ k, text }: { k: string; text: string }) =>
  k === 'tag' ? <Tag tone="soft" label={text} /> : null;

/**
 * The three underscored handlers are taken out so that the rest spread does not carry them into
 * Row. That spread comes last, so a title, meta or leading given by the caller replaces the one
 * made from the item. A leadNode wins over a photo lead, and without onOpen the row gets no press
 * handler.
 */
export const ManageMem07Row = ({
  it,
  onOpen,
  onAction: _onAction,
  onToggle: _onToggle,
  onStep: _onStep,
  ...row
}: RowInput) => (
  <Row
    leading={
      it.leadNode ??
      (it.lead?.k === 'photo' ? <PersonPhoto name={it.lead.name} uri={it.lead.uri} size={40} /> : null)
    }
    title={it.text}
    meta={it.meta}
    right={it.ends?.length ? it.ends.map((end, at) => <ManageMem07End key={at} {...end} />) : null}
    onPress={onOpen && (() => onOpen(it))}
    {...row}
  />
);

/**
 * An item without a key falls back to its position, which is only stable while the order of the
 * list is. A missing rows1 leaves the card empty.
 */
export const ManageMem07Card = ({ rows1, onOpen }: ManageMem07Record) => (
  <Card kind="list">
    {rows1?.map((it, at) => (
      <ManageMem07Row key={it.key ?? at} it={it} onOpen={onOpen} />
    ))}
  </Card>
);

/**
 * Each handler goes to its row as given, undefined included. Team passes the first two, which open
 * the adding sheet with that role, and none for the owner.
 */
export function ManageMem07Section1({ onRowRow1, onRowRow2, onRowRow3 }: ManageMem07Record) {
  const words = useWords();
  return (
    <>
      <SectionLabel text={words.sectionWhatEachRole} />
      <Card kind="list">
        <Row wrap title={words.row1Moderator} meta={words.row1MetaReviewsHeldPosts} onPress={onRowRow1} />
        <Row
          wrap
          title={words.row2ContentManager}
          meta={words.row2MetaPostsSchedulesManage}
          onPress={onRowRow2}
        />
        <Row wrap title={words.row3Owner} meta={words.row3MetaMoneyPlansSettings} onPress={onRowRow3} />
      </Card>
    </>
  );
}

export const ManageMem07Note = () => <Note kitIcon="lock" text={useWords().noteEveryActionYour} />;

export const ManageMem07 = (props: ManageMem07Record) => (
  <Screen bar={<ManageMem07Header {...props} />}>
    <Stack>
      <ManageMem07Purpose {...props} />
      <ManageMem07Card {...props} />
      <ManageMem07Section1 {...props} />
      <ManageMem07Note />
    </Stack>
  </Screen>
);

/**
 * The items have no keys, so they are keyed 0, 1 and 2, and with no onHeaderPlus the header shows
 * no plus button.
 */
export const manageMem07Demo: ManageMem07Record = {
  subPart: 'Monsoon Readers',
  purposePart: 'Monsoon Readers',
  rows1: [
    {
      text: 'Leela Menon (you)',
      meta: 'Everything',
      lead: { k: 'photo', name: 'Leela Menon' },
      ends: [{ k: 'tag', text: 'Owner' }],
    },
    {
      text: 'Joseph D’Souza',
      meta: 'Added on 4 March · 18 posts',
      lead: { k: 'photo', name: 'Joseph D’Souza' },
      ends: [{ k: 'tag', text: 'Content manager' }],
    },
    {
      text: 'Harpreet Gill',
      meta: 'Added on 19 June · held 7 posts',
      lead: { k: 'photo', name: 'Harpreet Gill' },
      ends: [{ k: 'tag', text: 'Moderator' }],
    },
  ],
};
