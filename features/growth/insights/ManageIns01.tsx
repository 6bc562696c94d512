/*
 * Lays out an insights screen from plain values: header, segments, chips, a members card, a funnel
 * and the sources. Nothing is fetched or remembered here. Choices come in as positions and presses
 * go out through optional callbacks, so the caller has to pass the new position back for a choice
 * to show. The parts are exported singly as well, and `Insights` uses the section of sources on
 * its own.
 */
import { View } from 'react-native';

import { fmt } from '@/core/format/fmt';
import { useStrings } from '@/core/locale/useStrings';
import { Card } from '@/kit/cards/Card';
import { Chip } from '@/kit/choices/Chip';
import { ChipRow } from '@/kit/choices/ChipRow';
import { Segmented } from '@/kit/choices/Segmented';
import { DesignRow } from '@/kit/design/DesignRow';
import type { RowItem } from '@/kit/design/RowItem';
import { ProgressBar } from '@/kit/figures/ProgressBar';
import { Sparkline } from '@/kit/figures/Sparkline';
import { Tag } from '@/kit/marks/Tag';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { SubTop } from '@/kit/top/SubTop';

interface Head {
  subPart: string;
  onBack?: () => void;
}

/**
 * `seg` counts from 0 in the order funnel, audience, content.
 */
interface Segments {
  seg: number;
  onSeg?: (at: number) => void;
}

/**
 * The title is passed in and not read from the strings, so another page can use the section under
 * its own heading.
 */
interface Section {
  whereTheyCameFromTitle: string;
  whereTheyCameFrom: readonly RowItem[];
  onOpen?: (row: RowItem) => void;
}

/**
 * Everything the whole screen needs. `big`, `tag` and each `caption` are finished texts, shown
 * without further formatting, and `ratio` goes to the bar as it is. A caption and its ratio must
 * therefore be made from the same figure by the caller.
 */
export interface ManageIns01Record extends Head, Segments, Section {
  chip: number;
  onChip?: (at: number) => void;
  big: string;
  tag: string;
  points: readonly number[];
  funnelTitle: string;
  funnel: readonly { label: string; caption: string; ratio: number }[];
}

/**
 * A hook, so it may only be called while a component renders. The parts below that call it inside
 * their JSX still do so once on each render.
 */
const useWords = () => useStrings().convStudio.manageIns01;

export function ManageIns01Header({ subPart, onBack }: Head) {
  const { titleInsights, subManage0 } = useWords();
  return <SubTop title={titleInsights} subtitle={fmt(subManage0, subPart)} onBack={onBack} />;
}

/**
 * `Segmented` works with string keys, so the position is turned into "0", "1" or "2" and back into
 * a number on a change. Without `onSeg` a change does nothing.
 */
export function ManageIns01Block2({ seg, onSeg }: Segments) {
  const { segFunnel, segAudience, segContent } = useWords();
  return (
    <Segmented
      kind="value"
      options={[segFunnel, segAudience, segContent].map((label, at) => ({ key: String(at), label }))}
      value={String(seg)}
      onChange={(key) => onSeg?.(Number(key))}
    />
  );
}

/**
 * `chip` is a position among the labels; one outside the list selects nothing. Without `onChip`
 * the chips get no press handler at all, rather than one that does nothing. The labels serve as
 * keys and have to differ from each other.
 */
export const ManageIns01Chips = ({ chip, onChip }: Pick<ManageIns01Record, 'chip' | 'onChip'>) => (
  <ChipRow>
    {useWords().chipLabels.map((label, at) => (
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

/**
 * The tag is always drawn, even for an empty text.
 */
export const ManageIns01Card = ({ big, tag, points }: Pick<ManageIns01Record, 'big' | 'tag' | 'points'>) => (
  <Card style={{ gap: 10 }}>
    <Text variant="m">{useWords().mMembers}</Text>
    <View style={{ flexDirection: 'row', alignItems: 'center', gap: 10 }}>
      <Text style={typeStyle('hero')}>{big}</Text>
      <Tag tone="mint" label={tag} />
    </View>
    <View style={{ width: '100%', maxWidth: 330, height: 70 }}>
      <Sparkline points={points} height={70} />
    </View>
  </Card>
);

/**
 * The labels are the keys here, so two steps can't share one.
 */
export const ManageIns01Card2 = ({
  funnelTitle,
  funnel,
}: Pick<ManageIns01Record, 'funnelTitle' | 'funnel'>) => (
  <Card style={{ gap: 14 }}>
    <Text variant="heading">{funnelTitle}</Text>
    {funnel.map(({ label, caption, ratio }) => (
      <View key={label} style={{ gap: 6 }}>
        <View style={{ flexDirection: 'row', gap: 12 }}>
          <Text style={{ flex: 1 }}>{label}</Text>
          <Text weight="semibold">{caption}</Text>
        </View>
        <ProgressBar value={ratio} accessibilityLabel={label} />
      </View>
    ))}
  </Card>
);

export const ManageIns01Row = DesignRow;

/**
 * A row without a key falls back to its position. Rows that can be reordered or removed should
 * bring their own key, or React will match them to the wrong ones.
 */
export const ManageIns01Section1 = ({ whereTheyCameFromTitle, whereTheyCameFrom, onOpen }: Section) => (
  <View>
    <SectionLabel text={whereTheyCameFromTitle} />
    <Card kind="list">
      {whereTheyCameFrom.map((row, at) => (
        <ManageIns01Row big key={row.key ?? at} row={row} onOpen={onOpen} />
      ))}
    </Card>
  </View>
);

/** How a community grows. */
export const ManageIns01 = (props: ManageIns01Record) => (
  <View style={{ gap: 12 }}>
    <ManageIns01Header {...props} />
    <ManageIns01Block2 {...props} />
    <ManageIns01Chips {...props} />
    <ManageIns01Card {...props} />
    <ManageIns01Card2 {...props} />
    <ManageIns01Section1 {...props} />
  </View>
);
