/*
 * Builds a page of brand deals as a column of small parts: header, purpose line, stage chips, then
 * three stages with a heading and a line of meta text, the first two followed by a card of rows.
 * Parts ask for just the slice of the record they read, so they can be drawn alone, while WorkB06
 * spreads the whole record into those that take props. The chosen chip doesn't filter anything
 * here: the lists are drawn as the caller hands them over.
 */
import { StyleSheet, View } from 'react-native';

import { fmt } from '@/core/format/fmt';
import { useStrings } from '@/core/locale/useStrings';
import { Card } from '@/kit/cards/Card';
import { Chip } from '@/kit/choices/Chip';
import { ChipRow } from '@/kit/choices/ChipRow';
import { DesignRow } from '@/kit/design/DesignRow';
import type { RowCallbacks, RowItem } from '@/kit/design/RowItem';
import { PurposeLine } from '@/kit/page/PurposeLine';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { font } from '@/kit/theme/font';
import { useTheme } from '@/kit/theme/useTheme';
import { SubTop } from '@/kit/top/SubTop';

type OnRow = Pick<RowCallbacks, 'onOpen' | 'onAction'>;

interface Chips {
  chip: number;
  /**
   * Matched to the six chip labels by position, so the order must be the same as in WorkB06Chips.
   * An undefined entry or a shorter list passes no count to the chip.
   */
  chipCounts: readonly (number | undefined)[];
  onChip?: (at: number) => void;
}

export interface WorkB06Record extends Chips, OnRow {
  subPart: string;
  onBack?: () => void;
  newSection: string;
  flush?: boolean;
  mPart: string;
  new: readonly RowItem[];
  talkingSection: string;
  talking: readonly RowItem[];
  liveSection: string;
}

const useWords = () => useStrings().convCreatorGrowth.workB06;

/**
 * fmt puts subPart into the translated subtitle template.
 */
export function WorkB06Header({ subPart, onBack }: Pick<WorkB06Record, 'subPart' | 'onBack'>) {
  const { titleBrandDeals, subManage0 } = useWords();
  return <SubTop title={titleBrandDeals} subtitle={fmt(subManage0, subPart)} onBack={onBack} />;
}

export const WorkB06Purpose = () => <PurposeLine text={useWords().purposeBrandsThatWant} />;

/**
 * The order of this list gives chip, chipCounts and onChip their meaning: 0 is all, 1 new, 2
 * talking, 3 live, 4 done, 5 declined. A label inserted in the middle shifts the indexes after it.
 * Labels are also the React keys and must differ.
 */
export function WorkB06Chips({ chip, chipCounts, onChip }: Chips) {
  const { chipAll, chipNew, chipTalking, chipLive, chipDone, chipDeclined } = useWords();
  return (
    <ChipRow>
      {[chipAll, chipNew, chipTalking, chipLive, chipDone, chipDeclined].map((label, at) => (
        <Chip
          key={label}
          variant="filter"
          label={label}
          selected={at === chip}
          count={chipCounts[at]}
          onPress={onChip && (() => onChip(at))}
        />
      ))}
    </ChipRow>
  );
}

/**
 * Unless flush is set, a margin of -14 pulls the heading up towards what stands above it. With
 * flush the style is false, which React Native ignores.
 */
export const WorkB06Block4 = ({ newSection, flush = false }: Pick<WorkB06Record, 'newSection' | 'flush'>) => (
  <View style={!flush && { marginTop: -14 }}>
    <SectionLabel text={newSection} />
  </View>
);

/**
 * The order of the styles matters because later ones win: the type scale comes first, then the
 * font and margins of this page, then the theme's colour.
 */
function MetaLine({ text }: { text: string }) {
  const { c } = useTheme();
  return <Text style={[typeStyle('meta'), styles.meta, { color: c.meta }]}>{text}</Text>;
}

export const WorkB06Block5 = ({ mPart }: Pick<WorkB06Record, 'mPart'>) => (
  <MetaLine text={fmt(useWords().mNotAnsweredYet, mPart)} />
);

/**
 * An alias for the shared row, so a change to DesignRow shows in both lists of this page.
 */
export const WorkB06Row = DesignRow;

/**
 * new is a reserved word and can't be a variable name, hence the renaming to rows. Both callbacks
 * are passed on, since these rows can carry an action such as a reply.
 */
export const WorkB06Card = ({ new: rows, onOpen, onAction }: Pick<WorkB06Record, 'new'> & OnRow) => (
  <Card kind="list">
    {rows.map((row, at) => (
      <WorkB06Row key={row.key ?? at} row={row} onOpen={onOpen} onAction={onAction} />
    ))}
  </Card>
);

export const WorkB06Block7 = ({ talkingSection }: Pick<WorkB06Record, 'talkingSection'>) => (
  <SectionLabel text={talkingSection} />
);
export const WorkB06Block8 = () => <MetaLine text={useWords().mYouReAgreeingPrice} />;

/**
 * The picked props leave out onAction, so these rows report opening and nothing else.
 */
export const WorkB06Card2 = ({ talking, onOpen }: Pick<WorkB06Record, 'talking' | 'onOpen'>) => (
  <Card kind="list">
    {talking.map((row, at) => (
      <WorkB06Row key={row.key ?? at} row={row} onOpen={onOpen} />
    ))}
  </Card>
);

export const WorkB06Block10 = ({ liveSection }: Pick<WorkB06Record, 'liveSection'>) => (
  <SectionLabel text={liveSection} />
);
export const WorkB06Block11 = () => <MetaLine text={useWords().mAgreedThePost} />;

/** Deals with brands, stage under stage. */
export const WorkB06 = (props: WorkB06Record) => (
  <View>
    <WorkB06Header {...props} />
    <WorkB06Purpose />
    <WorkB06Chips {...props} />
    <WorkB06Block4 {...props} />
    <WorkB06Block5 {...props} />
    <WorkB06Card {...props} />
    <WorkB06Block7 {...props} />
    <WorkB06Block8 />
    <WorkB06Card2 {...props} />
    <WorkB06Block10 {...props} />
    <WorkB06Block11 />
  </View>
);

const styles = StyleSheet.create({
  meta: { fontFamily: font.rn.medium, marginTop: -4, marginBottom: 8, marginHorizontal: 2 },
});
