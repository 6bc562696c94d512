import { StyleSheet, View } from 'react-native';

import { dateParts, ENGLISH } from '@/core/format/dates/dayWords';
import { useStrings } from '@/core/locale/useStrings';
import { deadlineOf, useLeftText } from '@/core/posts/deadlineOf';
import { CardLabel } from '@/kit/cards/CardLabel';
import { KitIcon } from '@/kit/icons/KitIcon';
import type { KitIconName } from '@/kit/icons/kitIcons';
import { Press } from '@/kit/press/Press';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { font } from '@/kit/theme/font';
import type { Palette } from '@/kit/theme/palette';
import { useTheme } from '@/kit/theme/useTheme';
import { useNow } from '@/kit/useNow';

import { monogram, monogramHue } from '../alertTexts';

const tones = {
  plain: (c: Palette) => ({ tint: c.inset, ink: c.ink2 }),
  gold: (c: Palette) => c.gold,
  red: (c: Palette) => c.red,
  mint: (c: Palette) => c.mint,
};

interface PillProps {
  label: string;
  icon?: KitIconName;
  tone?: keyof typeof tones;
}

export function Pill({ label, icon, tone = 'plain' }: PillProps) {
  const { tint, ink } = tones[tone](useTheme().c);
  return (
    <View style={[styles.pill, { backgroundColor: tint }]}>
      {icon ? <KitIcon name={icon} size={13} color={ink} /> : null}
      <Text numberOfLines={1} weight="bold" style={[typeStyle('metaTight'), styles.shrinks, { color: ink }]}>
        {label}
      </Text>
    </View>
  );
}

interface DeadlinePillProps {
  expiresAt?: string | null;
  /** When the team closed it. */
  closedAt?: string | null;
  /** Names the day instead of the time left. */
  date?: boolean;
}

export function DeadlinePill({ expiresAt, closedAt, date = false }: DeadlinePillProps) {
  const words = useStrings().alertPosts;
  const leftText = useLeftText();
  const deadline = deadlineOf(expiresAt, useNow());
  const { unit, days, tone } = deadline;
  if (closedAt || unit === 'closed') return <Pill icon="lock" label={words.closed} />;
  if (unit === 'none') return null;
  const left = unit === 'days' && days === 1 ? words.closesTomorrow : words.closesIn(leftText(deadline));
  return (
    <Pill
      icon="clock"
      tone={tone === 'gold' || tone === 'red' ? tone : 'plain'}
      label={
        date && expiresAt
          ? words.closesOnDate(
              dateParts(expiresAt, { weekday: 'short', day: 'numeric', month: 'short' }, ENGLISH),
            )
          : left
      }
    />
  );
}

const kindIcons = { market: 'chart', deal: 'percent', job: 'briefcase' } as const;

export const KindLabel = ({ kind, label }: { kind: keyof typeof kindIcons; label: string }) => (
  <CardLabel icon={kindIcons[kind]} text={label} />
);

interface SmallBadgeProps {
  label: string;
  icon: KitIconName;
  tone?: 'mint' | 'plain';
}

export function SmallBadge({ label, icon, tone = 'mint' }: SmallBadgeProps) {
  const { tint, ink } = tones[tone](useTheme().c);
  return (
    <View style={[styles.badge, { backgroundColor: tint }]}>
      <KitIcon name={icon} size={12} color={ink} />
      <Text numberOfLines={1} weight="extrabold" style={[typeStyle('caption'), { color: ink }]}>
        {label}
      </Text>
    </View>
  );
}

interface PinButtonProps {
  label: string;
  on: boolean;
  busy?: boolean;
  icon?: KitIconName;
  onPress: () => void;
}

export function PinButton({ label, on, busy = false, icon = 'pin', onPress }: PinButtonProps) {
  const { c } = useTheme();
  return (
    <Press
      role="button"
      aria-label={label}
      accessibilityState={{ selected: on, busy }}
      hitSlop={4}
      onPress={onPress}
      style={styles.pin}
    >
      <KitIcon name={icon} size={22} filled={on} color={on ? c.primaryStrong : c.ink2} />
    </Press>
  );
}

interface ReactPillProps {
  label: string;
  icon?: KitIconName;
  emoji?: string;
  count?: number;
  on?: boolean;
  onPress: () => void;
}

export function ReactPill({ label, icon, emoji, count, on = false, onPress }: ReactPillProps) {
  const { c } = useTheme();
  const ink = on ? c.primaryStrong : c.ink2;
  return (
    <Press
      role="button"
      aria-label={label}
      accessibilityState={{ selected: on }}
      hitSlop={4}
      onPress={onPress}
      style={[styles.react, { backgroundColor: on ? c.primarySoft : c.inset }]}
    >
      {emoji ? (
        <Text weight="bold" style={[typeStyle('metaTight'), { color: ink }]}>
          {emoji}
        </Text>
      ) : null}
      {icon ? <KitIcon name={icon} size={16} filled={on} color={ink} /> : null}
      {count === undefined ? (
        <Text weight="bold" style={[typeStyle('metaTight'), { color: ink }]}>
          {label}
        </Text>
      ) : (
        <Text weight="extrabold" style={[typeStyle('metaTight'), styles.figures, { color: ink }]}>
          {count}
        </Text>
      )}
    </Press>
  );
}

/** A company or a store, in a colour that stays its own. */
export function Monogram({ name, size = 46 }: { name: string; size?: number }) {
  const fontSize = size * 0.33;
  return (
    <View
      aria-hidden
      style={[
        styles.monogram,
        { width: size, height: size, borderRadius: size * 0.28, backgroundColor: monogramHue(name) },
      ]}
    >
      <Text style={[styles.letters, { fontSize, lineHeight: Math.round(fontSize * 1.27) }]}>
        {monogram(name)}
      </Text>
    </View>
  );
}

const line = { flexDirection: 'row', alignItems: 'center' } as const;
const styles = StyleSheet.create({
  pill: { ...line, alignSelf: 'flex-start', gap: 5, height: 26, paddingHorizontal: 9, borderRadius: 8 },
  shrinks: { flexShrink: 1 },
  badge: { ...line, gap: 4, height: 22, paddingHorizontal: 7, borderRadius: 7, flexShrink: 0 },
  pin: { width: 44, height: 38, marginRight: -11, alignItems: 'center', justifyContent: 'center' },
  react: { ...line, gap: 6, height: 32, paddingHorizontal: 11, borderRadius: 16 },
  figures: { fontVariant: ['tabular-nums'] },
  monogram: { alignItems: 'center', justifyContent: 'center', flexShrink: 0 },
  letters: { fontFamily: font.rn.extrabold, letterSpacing: -0.2, color: '#FFFFFF' },
});
