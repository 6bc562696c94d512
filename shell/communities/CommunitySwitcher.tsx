import { StyleSheet, View } from 'react-native';

import type { MyCommunity } from '@/core/communities/MyCommunity';
import { unreadOf } from '@/core/communities/unreadOf';
import { useCurrent } from '@/core/communities/useCurrent';
import { useCurrentCommunity } from '@/core/communities/useCurrentCommunity';
import { useStrings } from '@/core/locale/useStrings';
import { Avatar } from '@/kit/people/Avatar';
import { Count } from '@/kit/marks/Count';
import { KitIcon } from '@/kit/icons/KitIcon';
import { useWideKind } from '@/kit/layout/windowKind';
import { Press } from '@/kit/press/Press';
import { Sheet } from '@/kit/sheet/Sheet';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { font } from '@/kit/theme/font';
import { HAPPENING } from '@/kit/theme/marks';
import { useTheme } from '@/kit/theme/useTheme';
import { VerifiedBadge } from '@/kit/people/VerifiedBadge';

import { logoOf } from './communityLook';

export const UNREAD_RED = HAPPENING;

interface RowProps {
  community: MyCommunity;
  on: boolean;
  onPress: () => void;
}

function SwitcherRow({ community, on, onPress }: RowProps) {
  const { c } = useTheme();
  const { home, switcher } = useStrings();
  const { name, role, theme, memberCount, creatorVerified } = community;
  const count = unreadOf(community);
  const news = role === 'creator' ? switcher.admin : count > 0 ? switcher.newForYou(count) : null;
  const members = home.members(memberCount);
  const line = (role === 'creator' ? [news, members] : [members, news]).filter(Boolean).join(' · ');
  return (
    <Press
      feel="row"
      role="button"
      aria-label={`${name}, ${line}`}
      accessibilityState={{ selected: on }}
      onPress={onPress}
      style={[styles.row, on && { backgroundColor: c.primarySoft }]}
    >
      <Avatar name={name} uri={logoOf(community)} size={42} hue={theme} />
      <View style={styles.words}>
        <View style={styles.line}>
          <Text numberOfLines={1} style={[typeStyle('row'), styles.name, { color: c.ink }]}>
            {name}
          </Text>
          {creatorVerified ? <VerifiedBadge size={15} /> : null}
        </View>
        <Text numberOfLines={1} style={[typeStyle('metaTight'), { color: c.meta }]}>
          {line}
        </Text>
      </View>
      {on ? <KitIcon name="check" size={20} color={c.primary} /> : null}
      {!on && count > 0 ? <Count n={count} color={UNREAD_RED} /> : null}
    </Press>
  );
}

/** All my communities. The one that is picked becomes the current one. */
export function CommunitySwitcher({ onPicked }: { onPicked?: () => void }) {
  const { all, current } = useCurrent();
  return (
    <View style={styles.list}>
      {all.map((community) => (
        <SwitcherRow
          key={community.id}
          community={community}
          on={community === current}
          onPress={() => {
            useCurrentCommunity.getState().set(community.id);
            onPicked?.();
          }}
        />
      ))}
    </View>
  );
}

/** The same in a window over the page: a menu where there is room beside the button. */
export function SwitcherSheet({ open, onClose }: { open: boolean; onClose: () => void }) {
  const { tabPages } = useStrings().shell;
  const isMenu = useWideKind() !== 'phone';
  return (
    <Sheet
      open={open}
      wide="menu"
      title={isMenu ? undefined : tabPages.switchTo}
      closeButton={!isMenu}
      onClose={onClose}
    >
      <View style={isMenu && styles.menu}>
        <CommunitySwitcher onPicked={onClose} />
      </View>
    </Sheet>
  );
}

const styles = StyleSheet.create({
  list: { gap: 4 },
  menu: { paddingHorizontal: 8, paddingVertical: 2 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    padding: 10,
    borderRadius: 16,
    borderCurve: 'continuous',
  },
  words: { flex: 1, minWidth: 0, gap: 1 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  name: { flexShrink: 1, fontFamily: font.rn.bold },
});
