/*
 * Gives the header of a shop page its way into the checkout, as two buttons for two kinds of bar.
 * Both take label, press action and badge from one shared hook, so they tell the same count and
 * open the same page. They differ in the drawing, and in that only the first can carry a coupon
 * along.
 */
import { useRouter } from 'expo-router';
import { StyleSheet, View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { TopButton } from '@/kit/buttons/TopButton';
import { Icon } from '@/kit/icons/Icon';
import { CountBadge } from '@/kit/marks/Count';
import { Press } from '@/kit/press/Press';
import { useTheme } from '@/kit/theme/useTheme';

import { bagCount } from './bagLines';
import { checkoutHref } from './checkoutHref';
import { useBagLines } from './useBag';

/**
 * The count sums quantities, not lines: two shirts and a mug give 3. Only this community's lines
 * count, so a bag filled elsewhere reads as 0 here, with the plain label and no badge.
 */
function useBagDoor(communityId: string, coupon?: string) {
  const router = useRouter();
  const { market } = useStrings();
  const count = bagCount(useBagLines(communityId));
  return {
    label: count > 0 ? market.bag(count) : market.viewBag,
    open: () => router.push(checkoutHref(communityId, { coupon })),
    badge: count > 0 ? <CountBadge n={count} most={9} style={styles.badge} /> : null,
  };
}

/** The way to the bag in a shop page's header. A coupon that the page holds goes along. */
export function BagTop({ communityId, coupon }: { communityId: string; coupon?: string }) {
  const { label, open, badge } = useBagDoor(communityId, coupon);
  return (
    <View>
      <TopButton kitIcon="bag" label={label} onPress={open} />
      {badge}
    </View>
  );
}

/** The same for a bar that draws its own buttons. */
export function BagButton({ communityId, round = false }: { communityId: string; round?: boolean }) {
  const { c } = useTheme();
  const { label, open, badge } = useBagDoor(communityId);
  return (
    <Press
      feel="round"
      role="button"
      aria-label={label}
      hitSlop={4}
      onPress={open}
      style={[styles.button, round && { backgroundColor: c.sheet }]}
    >
      <Icon name="shopping-bag" size={22} color={round ? c.ink : c.primary} />
      {badge}
    </Press>
  );
}

/**
 * The badge lets touches through, so a tap on the number still reaches what lies under it.
 */
const styles = StyleSheet.create({
  button: { width: 40, height: 40, borderRadius: 20, alignItems: 'center', justifyContent: 'center' },
  badge: { pointerEvents: 'none' },
});
