import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import type { MyCommunity } from '@/core/communities/MyCommunity';
import { Card } from '@/kit/cards/Card';
import { Logo } from '@/kit/marks/Logo';
import { Row } from '@/kit/rows/Row';
import { logoOf } from '@/shell/communities/communityLook';
import { InCommunityColour } from '@/shell/communities/InCommunityColour';

interface StaffCardProps {
  community: MyCommunity;
  meta: string;
  children: ReactNode;
}

/** A community that I work for, above what I do there. */
export const StaffCard = ({ community, meta, children }: StaffCardProps) => (
  <InCommunityColour theme={community.theme}>
    <Card kind="bare">
      <Row
        leading={<Logo uri={logoOf(community)} name={community.name} of={community} />}
        title={community.name}
        meta={meta}
      />
      <View style={styles.body}>{children}</View>
    </Card>
  </InCommunityColour>
);

const styles = StyleSheet.create({ body: { paddingHorizontal: 14, paddingBottom: 14, gap: 12 } });
