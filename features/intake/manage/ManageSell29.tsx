/*
 * Shows the answers people sent, with one person's answer opened and the others as rows below. The
 * screen stacks a header, a purpose line, the opened card and the list, and passes its props on to
 * each. The opened card joins a person row with four fixed birth and question fields, while the
 * list draws whatever row items it is given. All values arrive ready as text, and edits or taps
 * only call back to the caller.
 */
import { StyleSheet, View } from 'react-native';

import { fmt } from '@/core/format/fmt';
import { useStrings } from '@/core/locale/useStrings';
import { Card } from '@/kit/cards/Card';
import { DesignRow, type DesignRowLook } from '@/kit/design/DesignRow';
import type { RowCallbacks, RowItem } from '@/kit/design/RowItem';
import { FormCard } from '@/kit/fields/FormCard';
import { FormRow } from '@/kit/fields/FormRow';
import { Tag } from '@/kit/marks/Tag';
import { PurposeLine } from '@/kit/page/PurposeLine';
import { PersonPhoto } from '@/kit/people/PersonPhoto';
import { Row } from '@/kit/rows/Row';
import { useTheme } from '@/kit/theme/useTheme';
import { SubTop } from '@/kit/top/SubTop';

interface HeaderProps {
  subPart: string;
  onBack?: () => void;
}

/**
 * Each value has its own optional edit callback, so one field can be made tappable without the
 * others. The name is used for the photo only; the visible heading is row1Title, so both have to
 * be given even when they are the same.
 */
interface CardProps {
  personName: string;
  personPhoto?: string | null;
  row1Title: string;
  row1Meta: string;
  onRowRow1?: () => void;
  flush?: boolean;
  dateOfBirthValue: string;
  onEditDateOfBirth?: () => void;
  timeOfBirthValue: string;
  onEditTimeOfBirth?: () => void;
  placeOfBirthValue: string;
  onEditPlaceOfBirth?: () => void;
  whatDoYouWantToAskValue: string;
  onEditWhatDoYouWantToAsk?: () => void;
}

interface ManageSell29Props extends HeaderProps, CardProps {
  rows1: readonly RowItem[];
  onOpen?: RowCallbacks['onOpen'];
}

/** What members answered, one of them opened. */
export const ManageSell29 = (props: ManageSell29Props) => (
  <View style={{ gap: 12 }}>
    <ManageSell29Header {...props} />
    <ManageSell29Purpose />
    <ManageSell29Card {...props} />
    <ManageSell29Card2 {...props} />
  </View>
);

export function ManageSell29Header({ subPart, onBack }: HeaderProps) {
  const words = useStrings().convStudioB.manageSell29;
  return (
    <SubTop title={words.titleAnswers} subtitle={fmt(words.subYourBirthDetails, subPart)} onBack={onBack} />
  );
}

export const ManageSell29Purpose = () => (
  <PurposeLine text={useStrings().convStudioB.manageSell29.purposeWhatPeopleSent} />
);

/**
 * The card has exactly these four fields, and the tag for a new answer is shown on it whatever the
 * props say. Another question means a new value, a new callback and a new line in the list below.
 */
export function ManageSell29Card(props: CardProps) {
  const { c } = useTheme();
  const words = useStrings().convStudioB.manageSell29;
  // The theme uses the word none for no shadow. It is turned into undefined here so that the style
  // carries no shadow at all.
  const boxShadow = c.shadow.soft === 'none' ? undefined : c.shadow.soft;
  // Each entry holds a label, its value and its callback, in that order. The const assertion keeps
  // them as tuples, so the destructuring further down gets the right type for each place. The
  // label is also the row key, so the four labels have to differ in every language.
  const fields = [
    [words.labelDateOfBirth, props.dateOfBirthValue, props.onEditDateOfBirth],
    [words.labelTimeOfBirth, props.timeOfBirthValue, props.onEditTimeOfBirth],
    [words.labelPlaceOfBirth, props.placeOfBirthValue, props.onEditPlaceOfBirth],
    [words.labelWhatDoYou, props.whatDoYouWantToAskValue, props.onEditWhatDoYouWantToAsk],
  ] as const;
  // A space of 8 separates the person row from the fields unless flush is set; leaving flush out
  // keeps the space.
  return (
    <View style={[styles.block, { backgroundColor: c.sheet, boxShadow }]}>
      <Row
        leading={<PersonPhoto name={props.personName} uri={props.personPhoto} size={40} />}
        title={props.row1Title}
        meta={props.row1Meta}
        right={<Tag tone="soft" label={words.tagNew} />}
        onPress={props.onRowRow1}
      />
      <FormCard style={!props.flush && { marginTop: 8 }}>
        {fields.map(([label, value, onPress]) => (
          <FormRow key={label} label={label} value={value} chevron={false} onPress={onPress} />
        ))}
      </FormCard>
    </View>
  );
}

/**
 * These rows lead to the other answers and share one onOpen. They sit in a separate card, so the
 * opened answer can be drawn without them.
 */
export const ManageSell29Card2 = ({ rows1, onOpen }: Pick<ManageSell29Props, 'rows1' | 'onOpen'>) => (
  <Card kind="list">
    {rows1.map((it, at) => (
      <ManageSell29Row key={it.key ?? at} it={it} onOpen={onOpen} />
    ))}
  </Card>
);

interface RowProps extends DesignRowLook, Pick<RowCallbacks, 'onOpen'> {
  it: RowItem;
}

/**
 * Lead size and chevron are defaults: the spread after them lets a caller change either one.
 */
export const ManageSell29Row = ({ it, ...rest }: RowProps) => (
  <DesignRow row={it} leadSize={40} chevron {...rest} />
);

/**
 * The opened person is left out of rows1, since the card above already shows that answer. Without
 * a personPhoto, only the name reaches the photo component.
 */
export const manageSell29Demo: ManageSell29Props = {
  subPart: 'Taara Mandal',
  personName: 'Ananya Rao',
  row1Title: 'Ananya Rao',
  row1Meta: 'For Consult chat · 9 Mar',
  dateOfBirthValue: '14 Aug 1994',
  timeOfBirthValue: '6:40 am',
  placeOfBirthValue: 'Mysuru',
  whatDoYouWantToAskValue: 'Should I change my job this year?',
  rows1: [
    { text: 'Kabir Singh', meta: 'For Birth chart · 7 Mar', lead: { k: 'photo', name: 'Kabir Singh' } },
    { text: 'Zoya Khan', meta: 'For Consult chat · 2 Mar', lead: { k: 'photo', name: 'Zoya Khan' } },
  ],
};

/**
 * Hiding the overflow clips the person row and the fields to the rounded corners, which their own
 * backgrounds would otherwise cover. The continuous curve has an effect on iOS only.
 */
const styles = StyleSheet.create({
  block: { borderRadius: 18, borderCurve: 'continuous', overflow: 'hidden' },
});
