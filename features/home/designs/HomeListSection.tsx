import type { ReactNode } from 'react';
import { View } from 'react-native';

import { Card } from '@/kit/cards/Card';
import type { DesignRowLook } from '@/kit/design/DesignRow';
import type { RowItem } from '@/kit/design/RowItem';
import { SectionLabel } from '@/kit/page/SectionLabel';

export interface HomeListProps {
  yourCommunitiesTitle: string;
  yourCommunities: readonly RowItem[];
  onOpen?: (item: RowItem) => void;
  onAction?: (item: RowItem) => void;
  /** The heading keeps its whole gap to what stands above it. */
  flush?: boolean;
}

export interface HomeRowProps extends DesignRowLook, Pick<HomeListProps, 'onOpen' | 'onAction'> {
  it: RowItem;
}

/** The list of both designs of home: they differ in their rows. */
export function HomeListSection(props: HomeListProps & { Item: (row: HomeRowProps) => ReactNode }) {
  const { yourCommunitiesTitle, yourCommunities, onOpen, onAction, flush, Item } = props;
  return (
    <View style={!flush && { marginTop: -12 }}>
      <SectionLabel text={yourCommunitiesTitle} />
      <Card kind="list">
        {yourCommunities.map((item, at) => (
          <Item key={item.key ?? at} it={item} onOpen={onOpen} onAction={onAction} />
        ))}
      </Card>
    </View>
  );
}

/** What the rows of both designs draw of an item. */
export const plainRowOf = ({
  text,
  meta,
  metaBold,
  time,
  lead,
  leadNode,
  action,
  dot,
}: RowItem): RowItem => ({
  text,
  meta,
  metaBold,
  time,
  leadNode,
  action,
  dot,
  lead: lead?.k === 'logo' ? lead : undefined,
});
