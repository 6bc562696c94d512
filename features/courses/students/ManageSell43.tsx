import type { ReactNode } from 'react';
import { View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { TopButton } from '@/kit/buttons/TopButton';
import { Card } from '@/kit/cards/Card';
import { KitTile } from '@/kit/cards/KitTile';
import { Note } from '@/kit/cards/Note';
import { StatTiles } from '@/kit/cards/StatTiles';
import { Chip } from '@/kit/choices/Chip';
import { ChipRow } from '@/kit/choices/ChipRow';
import { DesignAction } from '@/kit/design/DesignAction';
import { ProgressBar } from '@/kit/figures/ProgressBar';
import type { KitIconName } from '@/kit/icons/kitIcons';
import { ONE_COLUMN_MAX } from '@/kit/layout/windowKind';
import { UnreadDot } from '@/kit/marks/dots';
import { Tag } from '@/kit/marks/Tag';
import { PersonPhoto } from '@/kit/people/PersonPhoto';
import { Row } from '@/kit/rows/Row';
import { Text } from '@/kit/text/Text';
import type { TileTone } from '@/kit/theme/tileTones';
import { SubTop } from '@/kit/top/SubTop';

import { CoursePageFrame } from '../frame/CoursePageFrame';

export interface ManageSell43Item {
  key?: string;
  text: string;
  meta: string;
  /** Up to two more lines under the meta. */
  note?: string;
  /** From 0 to 1. */
  bar?: number;
  barScarce?: boolean;
  lead?:
    | { k: 'tile'; icon?: KitIconName; letters?: string; tone?: TileTone }
    | { k: 'photo'; name: string; uri: string | null };
  leadNode?: ReactNode;
  action?: { label: string; primary?: boolean };
  ends?: readonly { k: string; text: string }[];
  dot?: boolean;
  /** The row itself cannot be pressed. */
  still?: boolean;
}

interface ManageSell43Props<Item extends ManageSell43Item> {
  sub?: string;
  onBack: () => void;
  onHeaderDownload?: () => void;
  studentsValue: string;
  finishedValue: string;
  averageValue: string;
  chip: number;
  chipCounts: readonly number[];
  onChip: (index: number) => void;
  rows1: readonly Item[];
  onOpen?: (item: Item) => void;
  onAction?: (item: Item) => void;
  /** Under the rows, or in their place. */
  children?: ReactNode;
}

/** Who has a course, and how far they have got. */
export function ManageSell43<Item extends ManageSell43Item>(props: ManageSell43Props<Item>) {
  const { sub, onBack, onHeaderDownload, chip, chipCounts, onChip, rows1, onOpen, onAction } = props;
  const words = useStrings().convCourses.manageSell43;
  const download = onHeaderDownload && (
    <TopButton kitIcon="download" label={words.labelDownload} onPress={onHeaderDownload} />
  );
  return (
    <CoursePageFrame
      header={
        <SubTop
          title={words.titleStudents}
          subtitle={sub}
          onBack={onBack}
          right={download}
          maxWidth={ONE_COLUMN_MAX}
        />
      }
    >
      <StatTiles
        stats={[
          { label: words.statStudents, value: props.studentsValue },
          { label: words.statFinished, value: props.finishedValue },
          { label: words.statAverage, value: props.averageValue },
        ]}
      />
      <ChipRow>
        {[words.chipAll, words.chipLearning, words.chipFinished, words.chipNotStarted].map((label, at) => (
          <Chip
            key={label}
            variant="filter"
            label={label}
            count={chipCounts[at]}
            selected={chip === at}
            onPress={() => onChip(at)}
          />
        ))}
      </ChipRow>
      {rows1.length > 0 ? (
        <Card kind="list">
          {rows1.map((it, at) => (
            <ManageSell43Row
              key={it.key ?? at}
              it={it}
              onOpen={onOpen && !it.still ? () => onOpen(it) : undefined}
              onAction={onAction && (() => onAction(it))}
            />
          ))}
        </Card>
      ) : null}
      {props.children}
      {onAction ? <Note kitIcon="info" title={words.chipLearning} text={words.noteWatchedAt} /> : null}
    </CoursePageFrame>
  );
}

interface ManageSell43RowProps {
  it: ManageSell43Item;
  onOpen?: () => void;
  onAction?: () => void;
}

function ManageSell43Row({ it, onOpen, onAction }: ManageSell43RowProps) {
  const { lead, action, ends = [], bar, note } = it;
  const face =
    lead &&
    (lead.k === 'photo' ? <PersonPhoto {...lead} size={40} /> : <KitTile {...lead} round size={40} />);
  const meta = (
    <View>
      <Text variant="rowSub" tone="meta" numberOfLines={1}>
        {it.meta}
      </Text>
      {note ? (
        <Text variant="rowSub" tone="meta" numberOfLines={2}>
          {note}
        </Text>
      ) : null}
      {bar === undefined ? null : (
        <ProgressBar value={bar} tone={it.barScarce ? 'scarce' : 'accent'} style={{ marginTop: 4 }} />
      )}
    </View>
  );
  const right = [
    action && onAction && <DesignAction key="action" {...action} onPress={onAction} />,
    ...ends.map((end, at) => <ManageSell43End key={at} {...end} />),
    it.dot && !action && <UnreadDot key="dot" />,
  ];
  return <Row leading={it.leadNode ?? face} title={it.text} meta={meta} right={right} onPress={onOpen} />;
}

function ManageSell43End({ k, text }: { k: string; text: string }) {
  if (k === 'tag-green') return <Tag tone="mint" label={text} style={{ alignSelf: 'center' }} />;
  return k === 'm' ? (
    <Text variant="m" numberOfLines={1}>
      {text}
    </Text>
  ) : null;
}
