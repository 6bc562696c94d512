/*
 * Lays out a community's forms and the things that have none, from props alone. The whole screen
 * stacks a header, a purpose line, the card of forms, the section without forms and a note, and
 * hands each part the props it needs. Both lists draw their rows through one row component, which
 * other screens can also use alone with live data. Fixed wording is read from the strings hook in
 * each part, so the parts work without the whole screen around them.
 */
import { View } from 'react-native';

import { fmt } from '@/core/format/fmt';
import { useStrings } from '@/core/locale/useStrings';
import { TopButton } from '@/kit/buttons/TopButton';
import { Card } from '@/kit/cards/Card';
import { Note } from '@/kit/cards/Note';
import { DesignRow, type DesignRowLook } from '@/kit/design/DesignRow';
import type { RowCallbacks, RowItem } from '@/kit/design/RowItem';
import { PurposeLine } from '@/kit/page/PurposeLine';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { SubTop } from '@/kit/top/SubTop';

interface HeaderProps {
  subPart: string;
  onBack?: () => void;
  onHeaderPlus?: () => void;
}

/**
 * The callbacks are shared by all rows of a list. The ones in the upper card receive onOpen only,
 * while those in the section without forms receive onAction too.
 */
interface ManageSell28Props extends HeaderProps, Pick<RowCallbacks, 'onOpen' | 'onAction'> {
  rows1: readonly RowItem[];
  noFormYetTitle: string;
  noFormYet: readonly RowItem[];
}

/** A community's forms, and what has none. */
export const ManageSell28 = (props: ManageSell28Props) => (
  <View style={{ gap: 12 }}>
    <ManageSell28Header {...props} />
    <ManageSell28Purpose />
    <ManageSell28Card rows1={props.rows1} onOpen={props.onOpen} />
    <ManageSell28Section1 {...props} />
    <ManageSell28Note />
  </View>
);

/**
 * Without onHeaderPlus the right side stays empty, so a caller that can't add a form leaves the
 * callback out.
 */
export function ManageSell28Header({ subPart, onBack, onHeaderPlus }: HeaderProps) {
  const words = useStrings().convStudioB.manageSell28;
  return (
    <SubTop
      title={words.titleIntakeForms}
      subtitle={fmt(words.subSelling0, subPart)}
      onBack={onBack}
      right={onHeaderPlus && <TopButton kitIcon="plus" label={words.labelAdd} onPress={onHeaderPlus} />}
    />
  );
}

export const ManageSell28Purpose = () => (
  <PurposeLine text={useStrings().convStudioB.manageSell28.purposeQuestionsPeopleAnswer} />
);

/**
 * A row without a key of its own is keyed by its position, which is fine for a fixed list. Rows
 * that can be reordered or removed should bring their own key, or React will match them by place.
 */
export const ManageSell28Card = ({ rows1, onOpen }: Pick<ManageSell28Props, 'rows1' | 'onOpen'>) => (
  <Card kind="list">
    {rows1.map((it, at) => (
      <ManageSell28Row key={it.key ?? at} it={it} onOpen={onOpen} />
    ))}
  </Card>
);

type SectionProps = Pick<ManageSell28Props, 'noFormYetTitle' | 'noFormYet' | 'onOpen' | 'onAction'>;

/**
 * The title comes in as a prop, unlike the other headings here. An empty noFormYet still draws the
 * label and an empty card, so the caller decides whether to show the section.
 */
export const ManageSell28Section1 = ({ noFormYetTitle, noFormYet, onOpen, onAction }: SectionProps) => (
  <View>
    <SectionLabel text={noFormYetTitle} />
    <Card kind="list">
      {noFormYet.map((it, at) => (
        <ManageSell28Row key={it.key ?? at} it={it} onOpen={onOpen} onAction={onAction} />
      ))}
    </Card>
  </View>
);

export const ManageSell28Note = () => (
  <Note kitIcon="info" tone="meta" text={useStrings().convStudioB.manageSell28.noteTheOrangeNumber} />
);

interface RowProps extends DesignRowLook, Pick<RowCallbacks, 'onOpen' | 'onAction'> {
  it: RowItem;
}

/**
 * The rest is spread after leadSize, so a caller can replace the 40, and look props such as wrap
 * pass straight through to the design row.
 */
export const ManageSell28Row = ({ it, ...rest }: RowProps) => <DesignRow row={it} leadSize={40} {...rest} />;

/**
 * Sample content with each required prop and no callbacks, so the header built from it has no plus
 * button. The first row carries a count of 3 at its end and the second has none, which shows both
 * looks.
 */
export const manageSell28Demo: ManageSell28Props = {
  subPart: 'Taara Mandal',
  noFormYetTitle: 'No form yet',
  rows1: [
    {
      text: 'Your birth details',
      meta: 'Consult chat · 5 questions',
      lead: { k: 'tile', icon: 'chat', tone: 'blue' },
      ends: [{ k: 'cnt', text: '3' }],
      chevron: true,
    },
    {
      text: 'Before your reading',
      meta: 'Call · 2 questions',
      lead: { k: 'tile', icon: 'phone', tone: 'orange' },
      chevron: true,
    },
  ],
  noFormYet: [
    {
      text: 'Birth chart',
      meta: 'Written report · nothing is asked',
      lead: { k: 'tile', icon: 'file', tone: 'violet' },
      action: { label: 'Add' },
    },
  ],
};
