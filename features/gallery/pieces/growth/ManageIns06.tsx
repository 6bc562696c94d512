/*
 * Lays out an insights page about posts: a header and a second block borrowed from ManageIns01,
 * three stat tiles and two lists of rows. The record is spread into the parts, so it must also fit
 * the props of the two borrowed ones. Both lists go through Section and ManageIns06Row and report
 * presses to the same onOpen.
 */
import { View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { ManageIns01Block2, ManageIns01Header } from '@/features/growth/insights/ManageIns01';
import { Card } from '@/kit/cards/Card';
import { StatTiles } from '@/kit/cards/StatTiles';
import type { EndItem, RowItem } from '@/kit/design/RowItem';
import { Tag } from '@/kit/marks/Tag';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { GroupMark } from '@/kit/people/GroupMark';
import { Row } from '@/kit/rows/Row';

export interface ManageIns06Record {
  subPart: string;
  onBack?: () => void;
  /**
   * No part defined here reads seg or onSeg; they travel to the ManageIns01 parts through the
   * spread props.
   */
  seg: number;
  onSeg?: (at: number) => void;
  postsValue: string;
  viewsValue: string;
  repliesValue: string;
  topPostsTitle: string;
  topPosts: readonly RowItem[];
  pastWeeksTitle: string;
  pastWeeks: readonly RowItem[];
  onOpen?: (row: RowItem) => void;
}

export function ManageIns06Block3({ postsValue, viewsValue, repliesValue }: ManageIns06Record) {
  const { statPosts, statViews, statReplies } = useStrings().convStudio.manageIns06;
  return (
    <StatTiles
      stats={[
        { label: statPosts, value: postsValue },
        { label: statViews, value: viewsValue },
        { label: statReplies, value: repliesValue },
      ]}
    />
  );
}

/**
 * Turns 'tag-green' ends into a mint tag and drops other kinds, so bold text ends, for instance,
 * don't show on this page.
 */
export const ManageIns06End = ({ k, text }: EndItem) =>
  k === 'tag-green' ? <Tag tone="mint" label={text} style={{ alignSelf: 'center' }} /> : null;

/**
 * A ready-made leadNode wins over lead. Of the lead kinds, 'mark' alone is drawn, and others leave
 * the space empty. onPress is wrapped only when onOpen exists, so a row without a handler stays
 * without a press, and the handler gets the whole row object.
 */
export const ManageIns06Row = ({ row, onOpen }: { row: RowItem; onOpen?: (row: RowItem) => void }) => (
  <Row
    big
    title={row.text}
    meta={row.meta}
    leading={row.leadNode ?? (row.lead?.k === 'mark' ? <GroupMark {...row.lead} size={40} /> : undefined)}
    right={row.ends?.map((end, at) => (
      <ManageIns06End key={at} {...end} />
    ))}
    onPress={onOpen && (() => onOpen(row))}
  />
);

interface SectionProps {
  title: string;
  rows: readonly RowItem[];
  onOpen?: (row: RowItem) => void;
}

/**
 * Rows fall back on their position as key, which suits lists that keep their order.
 */
const Section = ({ title, rows, onOpen }: SectionProps) => (
  <View>
    <SectionLabel text={title} />
    <Card kind="list">
      {rows.map((row, at) => (
        <ManageIns06Row key={row.key ?? at} row={row} onOpen={onOpen} />
      ))}
    </Card>
  </View>
);

/**
 * The two sections pass the same onOpen and don't say which list was pressed, so a caller that
 * needs to know must tell it from the row itself.
 */
export const ManageIns06Section1 = ({ topPostsTitle, topPosts, onOpen }: ManageIns06Record) => (
  <Section title={topPostsTitle} rows={topPosts} onOpen={onOpen} />
);
export const ManageIns06Section2 = ({ pastWeeksTitle, pastWeeks, onOpen }: ManageIns06Record) => (
  <Section title={pastWeeksTitle} rows={pastWeeks} onOpen={onOpen} />
);

/** What was written, and how it went down. */
export const ManageIns06 = (props: ManageIns06Record) => (
  <View style={{ gap: 12 }}>
    <ManageIns01Header {...props} />
    <ManageIns01Block2 {...props} />
    <ManageIns06Block3 {...props} />
    <ManageIns06Section1 {...props} />
    <ManageIns06Section2 {...props} />
  </View>
);
