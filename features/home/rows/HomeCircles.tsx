import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { latestOf } from '@/core/communities/liveGroups';
import type { MyCommunity } from '@/core/communities/MyCommunity';
import { useStrings } from '@/core/locale/useStrings';
import { useWarmRouter } from '@/core/prefetch/usePrefetch';
import { Strip } from '@/kit/layout/Strip';
import { KitIcon } from '@/kit/icons/KitIcon';
import { useProgressiveCount } from '@/kit/list/useProgressiveCount';
import { Avatar } from '@/kit/people/Avatar';
import { Press } from '@/kit/press/Press';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';
import { logoOf } from '@/shell/communities/communityLook';

import { CirclesHead } from './CirclesHead';
import type { CommunitiesWithGroups } from './CommunitiesWithGroups';

const SIZE = 60;
const FIRST = 8;

interface CircleProps {
  name: string;
  /** For a screen reader, where the name says too little. */
  label?: string;
  selected?: boolean;
  ring?: string;
  onPress: () => void;
  children: ReactNode;
}

function Circle({ name, label = name, selected, ring, onPress, children }: CircleProps) {
  const { c } = useTheme();
  return (
    <Press
      role="button"
      aria-label={label}
      accessibilityState={{ selected }}
      onPress={onPress}
      style={styles.circle}
    >
      <View
        style={[styles.disc, ring ? { borderWidth: 2, borderColor: ring, backgroundColor: c.canvas } : null]}
      >
        {children}
      </View>
      <Text numberOfLines={2} style={[styles.name, { color: selected ? c.ink : c.ink2 }]}>
        {name}
      </Text>
    </Press>
  );
}

interface HomeCirclesProps extends CommunitiesWithGroups {
  freshOf?: (community: MyCommunity) => boolean;
  selectedId?: string | null;
  /** A press chooses the community instead of opening it. */
  onPick?: (community: MyCommunity) => void;
  /** No rings for what is new. */
  plain?: boolean;
  trailing?: ReactNode;
  style?: StyleProp<ViewStyle>;
}

export function HomeCircles({
  list,
  byId,
  freshOf,
  selectedId,
  onPick,
  plain,
  trailing,
  style,
}: HomeCirclesProps) {
  const { c } = useTheme();
  const router = useWarmRouter();
  const shown = useProgressiveCount(list.length, FIRST);
  const isFresh =
    freshOf ?? (({ id, role }: MyCommunity) => latestOf(byId[id], role !== 'member').unread > 0);
  return (
    <Strip gap={6} style={style}>
      {list.slice(0, shown).map((community) => {
        const { id, name, theme, niche } = community;
        const selected = id === selectedId;
        const ring = selected ? c.primary : !plain && isFresh(community) ? c.happening : undefined;
        return (
          <Circle
            key={id}
            name={name}
            ring={ring}
            selected={onPick && selected}
            onPress={() => (onPick ? onPick(community) : router.push(`/(app)/community/${id}`))}
          >
            <Avatar
              shape="disc"
              size={ring ? 52 : SIZE}
              name={name}
              uri={logoOf(community)}
              hue={theme}
              niche={niche}
            />
          </Circle>
        );
      })}
      {trailing}
    </Strip>
  );
}

export function YourCommunitiesCircles(props: CommunitiesWithGroups) {
  const { c } = useTheme();
  const { final1121Home: words, shell } = useStrings();
  const router = useWarmRouter();
  const find = (
    <Circle
      name={words.findCircle}
      label={shell.five.find}
      onPress={() => router.push('/(app)/discover?tab=communities')}
    >
      <View style={[styles.disc, { backgroundColor: c.primarySoft }]}>
        <KitIcon name="plus" color={c.primaryStrong} />
      </View>
    </Circle>
  );
  return (
    <View>
      <CirclesHead title={words.yourCommunities} />
      <HomeCircles {...props} plain trailing={find} />
    </View>
  );
}

const styles = StyleSheet.create({
  circle: { width: 76, alignItems: 'center', gap: 6 },
  disc: { width: SIZE, height: SIZE, borderRadius: SIZE / 2, alignItems: 'center', justifyContent: 'center' },
  name: { ...typeStyle('metaSm'), textAlign: 'center' },
});
