import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import type { MyCommunity } from '@/core/communities/MyCommunity';
import { useStrings } from '@/core/locale/useStrings';
import { Card } from '@/kit/cards/Card';
import { KitIcon } from '@/kit/icons/KitIcon';
import { Avatar } from '@/kit/people/Avatar';
import { VerifiedTick } from '@/kit/people/VerifiedTick';
import { Press } from '@/kit/press/Press';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';
import { logoOf } from '@/shell/communities/communityLook';

import { metaLine } from '../day/itemParts';
import { useTopicWord } from '../rows/useTopicWord';

interface RunCardBigBodyProps {
  community: MyCommunity;
  onOpen: () => void;
  metaOverride?: string;
  children: ReactNode;
}

/** The frame of a big card for a community that I run. */
export function RunCardBigBody({ community, onOpen, metaOverride, children }: RunCardBigBodyProps) {
  const { c } = useTheme();
  const { home } = useStrings().shell;
  const topicWord = useTopicWord();
  const { name, theme, niche, memberCount, creatorVerified } = community;
  return (
    <Card kind="bare">
      <Press feel="row" role="button" aria-label={name} onPress={onOpen} style={styles.top}>
        <Avatar primary size={44} name={name} uri={logoOf(community)} hue={theme} niche={niche} />
        <View style={styles.words}>
          <View style={styles.line}>
            <Text numberOfLines={1} style={[typeStyle('cardTitle'), styles.name]}>
              {name}
            </Text>
            {creatorVerified ? <VerifiedTick /> : null}
          </View>
          <Text variant="m" numberOfLines={1}>
            {metaOverride ?? metaLine(topicWord(niche), home.members(memberCount))}
          </Text>
        </View>
        <KitIcon name="chev" size={18} color={c.ink3} />
      </Press>
      {children}
    </Card>
  );
}

const styles = StyleSheet.create({
  top: { flexDirection: 'row', alignItems: 'center', gap: 12, padding: 16 },
  words: { flex: 1, minWidth: 0 },
  line: { flexDirection: 'row', alignItems: 'center' },
  name: { flexShrink: 1 },
});
