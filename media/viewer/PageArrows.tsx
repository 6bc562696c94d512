/*
 * Draws buttons at the left and right edge that lead to the page before and the page after. The
 * component keeps no state: it computes the target from `page`, hands it to `onPage`, and moves
 * only once the parent passes a new `page`. `usePageArrows` decides whether arrows are wanted at
 * all, and is exported so that others can ask the same.
 */
import { Platform, StyleSheet, useWindowDimensions } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { hasKeyboard } from '@/device/window/hasKeyboard';
import { KitIcon } from '@/kit/icons/KitIcon';
import { Press } from '@/kit/press/Press';
import { breakpoint } from '@/kit/theme/sizes';

interface PageArrowsProps {
  page: number;
  count: number;
  /** On the photos of a post. */
  small?: boolean;
  /** What a page is called by ear, where another "Next" stands near. */
  nameOf?: (page: number) => string;
  /**
   * Gets the target page, counted from 0 and already within 0 and `count - 1`.
   */
  onPage: (page: number) => void;
}

/** A mouse cannot swipe. */
export function usePageArrows(count: number) {
  const isWide = useWindowDimensions().width >= breakpoint.medium;
  // Needs more than one page and the web; there, a narrow window still gets arrows if
  // `hasKeyboard` says yes.
  return count > 1 && Platform.OS === 'web' && (isWide || hasKeyboard());
}

export function PageArrows({ page, count, small = false, nameOf, onPage }: PageArrowsProps) {
  const { pageBefore, pageAfter } = useStrings().uiKit;
  if (!usePageArrows(count)) return null;
  // Gives nothing past either end: with `count` 3 and `page` 0, the target -1 is left out and 1
  // gets a button. Whether the target is below `page` picks the side and the icon.
  const arrow = (next: number, label: string) =>
    next >= 0 && next < count ? (
      <Press
        role="button"
        aria-label={nameOf?.(next) ?? label}
        onPress={() => onPage(next)}
        style={[styles.arrow, small && styles.small, next < page ? styles.before : styles.after]}
      >
        <KitIcon name={next < page ? 'back' : 'chev'} color="#FFFFFF" />
      </Press>
    ) : null;
  return (
    <>
      {arrow(page - 1, pageBefore)}
      {arrow(page + 1, pageAfter)}
    </>
  );
}

/**
 * The negative top margin is half the height, 24 of 48 or 18 of 36, which centres the arrow on
 * `top: '50%'`. The small one's side margin of -10 brings it from 20 to 10 off the edge.
 */
const styles = StyleSheet.create({
  arrow: {
    position: 'absolute',
    top: '50%',
    width: 48,
    height: 48,
    marginTop: -24,
    borderRadius: 24,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(13,17,28,0.5)',
  },
  small: { width: 36, height: 36, marginTop: -18, marginHorizontal: -10 },
  before: { left: 20 },
  after: { right: 20 },
});
