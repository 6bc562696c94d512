/*
 * Builds a media kit page from a header, a profile card, stat tiles, a list of rates, a row of
 * chips and an action bar. ManageGrow22 spreads one record into its parts, and a part picks out
 * the fields it needs. Nothing here keeps state: the chosen chip comes in as an index and presses
 * leave through optional callbacks. Fixed wording comes from the strings through useWords, while
 * figures arrive as finished text.
 */
import { View } from 'react-native';

import { fmt } from '@/core/format/fmt';
import { useStrings } from '@/core/locale/useStrings';
import { ActionBar } from '@/kit/buttons/ActionBar';
import { Button } from '@/kit/buttons/Button';
import { ButtonRow } from '@/kit/buttons/ButtonRow';
import { TopButton } from '@/kit/buttons/TopButton';
import { Card } from '@/kit/cards/Card';
import { StatTiles } from '@/kit/cards/StatTiles';
import { Chip } from '@/kit/choices/Chip';
import { ChipRow } from '@/kit/choices/ChipRow';
import type { EndItem, RowItem } from '@/kit/design/RowItem';
import { Tag } from '@/kit/marks/Tag';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { PersonPhoto } from '@/kit/people/PersonPhoto';
import { Row } from '@/kit/rows/Row';
import { Text } from '@/kit/text/Text';
import { SubTop } from '@/kit/top/SubTop';

/**
 * One flat record serves the page and its exported parts, so a part drawn alone still asks for the
 * whole record's type. The three stat values are shown as given, which leaves rounding and
 * separators to the caller.
 */
export interface ManageGrow22Record {
  subPart: string;
  onBack?: () => void;
  onHeaderShare?: () => void;
  name: string;
  photoUri?: string | null;
  instagramValue: string;
  membersValue: string;
  engagementValue: string;
  ratesTitle?: string;
  rates: readonly RowItem[];
  /**
   * Position in the list that ManageGrow22Chips builds: 0 is handloom brands, 1 jewellery, 2
   * footwear. A number outside 0 to 2 leaves the chips unselected.
   */
  chip: number;
  onChip?: (at: number) => void;
  onEdit?: () => void;
  onShareLink?: () => void;
}

/**
 * This calls a hook, so it may run only while a component renders, and not inside a condition or a
 * callback.
 */
const useWords = () => useStrings().convCreatorGrowth.manageGrow22;

/**
 * The subtitle is a template that fmt fills with subPart. Without onHeaderShare the right side
 * stays undefined, so no share button is shown that would do nothing.
 */
export function ManageGrow22Header({ subPart, onBack, onHeaderShare }: ManageGrow22Record) {
  const { titleMediaKit, subBrandDeals, labelShare } = useWords();
  return (
    <SubTop
      title={titleMediaKit}
      subtitle={fmt(subBrandDeals, subPart)}
      onBack={onBack}
      right={
        onHeaderShare ? (
          <TopButton kitIcon="shareArrow" label={labelShare} onPress={onHeaderShare} />
        ) : undefined
      }
    />
  );
}

/**
 * A missing, null or empty photoUri leaves the photo out, and the name moves up to the top of the
 * card.
 */
export function ManageGrow22Card({ name, photoUri }: ManageGrow22Record) {
  const { mFashionMumbai, tagVerified } = useWords();
  return (
    <Card style={{ alignItems: 'center', gap: 8 }}>
      {photoUri ? <PersonPhoto name={name} uri={photoUri} size={72} /> : null}
      <Text variant="heading">{name}</Text>
      <Text variant="m">{mFashionMumbai}</Text>
      <Tag tone="mint" label={tagVerified} style={{ alignSelf: 'center' }} />
    </Card>
  );
}

export function ManageGrow22Block3(props: ManageGrow22Record) {
  const { statInstagram, statMembers, statEngagement } = useWords();
  return (
    <StatTiles
      stats={[
        { label: statInstagram, value: props.instagramValue },
        { label: statMembers, value: props.membersValue },
        { label: statEngagement, value: props.engagementValue },
      ]}
    />
  );
}

/**
 * Draws ends of kind 'b' and returns null for other kinds, so a new kind in the data stays
 * invisible until it is handled here.
 */
export const ManageGrow22End = ({ k, text }: EndItem) =>
  k === 'b' ? <Text weight="bold">{text}</Text> : null;

/**
 * The empty default for ends lets a row without them go through map like the others.
 */
export const ManageGrow22Row = ({ row: { text, meta, ends = [] } }: { row: RowItem }) => (
  <Row
    title={text}
    meta={meta}
    right={ends.map((end, at) => (
      <ManageGrow22End key={at} {...end} />
    ))}
  />
);

/**
 * ratesTitle replaces the translated heading unless it is null or undefined; an empty string
 * counts as given. Rows without their own key are matched by position, so give them keys if the
 * list can be reordered.
 */
export function ManageGrow22Section1({ ratesTitle, rates }: ManageGrow22Record) {
  const { sectionRates } = useWords();
  return (
    <View>
      <SectionLabel text={ratesTitle ?? sectionRates} />
      <Card kind="list">
        {rates.map((row, at) => (
          <ManageGrow22Row key={row.key ?? at} row={row} />
        ))}
      </Card>
    </View>
  );
}

export const ManageGrow22Block5 = () => <SectionLabel text={useWords().sectionWorkedWith} />;

/**
 * The array position is what chip and onChip mean, so moving a label changes the meaning of an
 * index the caller holds. The label is also the React key, so the three translations must differ
 * from one another. Without onChip the chips get no press handler.
 */
export function ManageGrow22Chips({ chip, onChip }: ManageGrow22Record) {
  const { chipHandloomBrands, chipJewellery, chipFootwear } = useWords();
  return (
    <ChipRow>
      {[chipHandloomBrands, chipJewellery, chipFootwear].map((label, at) => (
        <Chip
          key={label}
          variant="filter"
          label={label}
          selected={at === chip}
          onPress={onChip && (() => onChip(at))}
        />
      ))}
    </ChipRow>
  );
}

export function ManageGrow22ActionBar({ onEdit, onShareLink }: ManageGrow22Record) {
  const { actionEdit, actionShareLink } = useWords();
  return (
    <ActionBar>
      <ButtonRow>
        <Button variant="secondary" title={actionEdit} onPress={onEdit} />
        <Button title={actionShareLink} onPress={onShareLink} />
      </ButtonRow>
    </ActionBar>
  );
}

/** A creator's media kit as one page. */
export const ManageGrow22 = (props: ManageGrow22Record) => (
  <>
    <ManageGrow22Header {...props} />
    <ManageGrow22Card {...props} />
    <ManageGrow22Block3 {...props} />
    <ManageGrow22Section1 {...props} />
    <ManageGrow22Block5 />
    <ManageGrow22Chips {...props} />
    <ManageGrow22ActionBar {...props} />
  </>
);
