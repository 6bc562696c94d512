/*
 * Lays out one form while its questions are being put together. From top to bottom come a header,
 * a purpose line, the question rows, two secondary buttons and a save bar in a box with a fixed
 * height of 110. It keeps no state: the rows, the text parts and the button props come from the
 * caller, and taps go back through callbacks. Each part takes only the slice of props it uses and
 * can be placed on its own.
 */
import { View } from 'react-native';

import { fmt } from '@/core/format/fmt';
import { useStrings } from '@/core/locale/useStrings';
import { ActionBar } from '@/kit/buttons/ActionBar';
import { Button } from '@/kit/buttons/Button';
import { ButtonRow } from '@/kit/buttons/ButtonRow';
import { Card } from '@/kit/cards/Card';
import { buttonOf, type DesignButtons } from '@/kit/design/designProps';
import { DesignRow, type DesignRowLook } from '@/kit/design/DesignRow';
import type { RowCallbacks, RowItem } from '@/kit/design/RowItem';
import { PurposeLine } from '@/kit/page/PurposeLine';
import { SubTop } from '@/kit/top/SubTop';

interface HeaderProps {
  subPart: string;
  onBack?: () => void;
}

interface PurposeProps {
  purposePart1: string;
  purposePart2: string;
}

/**
 * These names tie the props of the whole screen to the three buttons. Each is used again as the
 * key given to buttonOf, so a renamed one has to change in both places.
 */
type Names = 'onAddQuestion' | 'onPreview' | 'onSaveForm';

interface ManageSell28b2Props extends HeaderProps, PurposeProps, DesignButtons<Names> {
  rows1: readonly RowItem[];
  onOpen?: RowCallbacks['onOpen'];
}

/** One form while it is made. */
export const ManageSell28b2 = (props: ManageSell28b2Props) => (
  <View style={{ gap: 12 }}>
    <ManageSell28b2Header {...props} />
    <ManageSell28b2Purpose {...props} />
    <ManageSell28b2Card rows1={props.rows1} onOpen={props.onOpen} />
    <ManageSell28b2Block4 {...props} />
    <View style={{ height: 110 }}>
      <ManageSell28b2ActionBar {...props} />
    </View>
  </View>
);

/**
 * The title is a fixed string from the locale words; only the subtitle takes a value from the
 * caller, through fmt.
 */
export function ManageSell28b2Header({ subPart, onBack }: HeaderProps) {
  const words = useStrings().convStudioB.manageSell28b2;
  return (
    <SubTop
      title={words.titleYourBirthDetails}
      subtitle={fmt(words.subIntakeForms, subPart)}
      onBack={onBack}
    />
  );
}

/**
 * The two parts are put into the translated sentence in this order, so a translation decides where
 * they stand. In the sample they are 30 and reading.
 */
export function ManageSell28b2Purpose({ purposePart1, purposePart2 }: PurposeProps) {
  const words = useStrings().convStudioB.manageSell28b2;
  return <PurposeLine text={fmt(words.purposeAskedBefore0Min, purposePart1, purposePart2)} />;
}

/**
 * Only onOpen reaches these rows, and the row type doesn't accept onAction at all. The position
 * serves as key where an item has none.
 */
export const ManageSell28b2Card = ({ rows1, onOpen }: Pick<ManageSell28b2Props, 'rows1' | 'onOpen'>) => (
  <Card kind="list" divided>
    {rows1.map((it, at) => (
      <ManageSell28b2Row key={it.key ?? at} it={it} onOpen={onOpen} />
    ))}
  </Card>
);

/**
 * What buttonOf returns is spread last, so on a clash it wins over the variant, icon and title set
 * here. The prop type is narrowed to the two names in use, which lets the block be placed without
 * a save callback.
 */
export function ManageSell28b2Block4(props: DesignButtons<'onAddQuestion' | 'onPreview'>) {
  const words = useStrings().convStudioB.manageSell28b2;
  return (
    <ButtonRow>
      <Button
        variant="secondary"
        kitIcon="plus"
        kitIconSize="s"
        title={words.actionAddQuestion}
        {...buttonOf(props, 'onAddQuestion')}
      />
      <Button
        variant="secondary"
        kitIcon="eye"
        kitIconSize="s"
        title={words.actionPreview}
        {...buttonOf(props, 'onPreview')}
      />
    </ButtonRow>
  );
}

/**
 * The bar is kept apart from the two buttons above, so a screen can place it elsewhere, such as in
 * a footer. It draws only the save button and reads only the props named after it.
 */
export function ManageSell28b2ActionBar(props: DesignButtons<'onSaveForm'>) {
  const { actionSaveForm } = useStrings().convStudioB.manageSell28b2;
  return (
    <ActionBar>
      <Button title={actionSaveForm} {...buttonOf(props, 'onSaveForm')} />
    </ActionBar>
  );
}

interface RowProps extends DesignRowLook, Pick<RowCallbacks, 'onOpen'> {
  it: RowItem;
}

/**
 * The chevron is set before the rest is spread, so it shows by default and a caller can still pass
 * false for it.
 */
export const ManageSell28b2Row = ({ it, ...rest }: RowProps) => <DesignRow row={it} chevron {...rest} />;

/**
 * Sample rows carry no keys and therefore use their positions 0 to 4. No button props are given,
 * so this shows the layout and not the actions.
 */
export const manageSell28b2Demo: ManageSell28b2Props = {
  subPart: 'Taara Mandal',
  purposePart1: '30',
  purposePart2: 'reading',
  rows1: [
    { text: 'Full name', meta: 'Short text · needed' },
    { text: 'Date of birth', meta: 'Date · needed' },
    { text: 'Time of birth', meta: 'Time · optional' },
    { text: 'Place of birth', meta: 'Place · needed' },
    { text: 'What do you want to ask?', meta: 'Long text · needed' },
  ],
};
