/*
 * Draws the offers of a topic preset as rows with an icon, words and a switch. `offersOf` turns
 * the preset into pairs of `key` and `tile`; the texts, the icon and the switch of a row are then
 * looked up by these. No state is kept here: `shown` comes in from the caller, and a press goes
 * out through `onToggle`. `OfferLine` knows nothing of switches and takes whatever it is given for
 * its right side.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { Toggle } from '@/kit/choices/Toggle';
import type { IconName } from '@/kit/icons/glyphNames';
import { Icon } from '@/kit/icons/Icon';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { accentShades } from '@/kit/theme/accentShades';
import { rgba } from '@/kit/theme/colour';
import { useTheme } from '@/kit/theme/useTheme';
import type { HubPlaceKey } from '@/shell/niche/HubPlaceKey';
import type { NichePreset } from '@/shell/niche/NichePreset';
import { byCode } from '@/strings/byCode';

import { offersOf } from './wizard';

/**
 * Partial on purpose: a tile without an entry is drawn with a star, so a new place works before it
 * has an icon here.
 */
const ICONS: Partial<Record<HubPlaceKey, IconName>> = {
  learn: 'book-open',
  shop: 'shopping-bag',
  one: 'video',
  events: 'calendar',
  challenges: 'flag',
  batches: 'users',
  tasks: 'clipboard',
  alerts: 'bell',
  programs: 'activity',
  tests: 'check-square',
  consult: 'message-circle',
  tournaments: 'award',
  made_to_order: 'package',
  horoscope: 'sun',
  live: 'radio',
  mastermind: 'crown',
  ask: 'zap',
  recipes: 'coffee',
  itineraries: 'map',
};

interface OfferLineProps {
  icon: IconName;
  /** "#2563EB" */
  color: string;
  title: string;
  /**
   * Left out of the row when undefined or empty, and the title then stands alone.
   */
  line?: string;
  right: ReactNode;
}

export function OfferLine({ icon, color, title, line, right }: OfferLineProps) {
  const { c, isDark } = useTheme();
  // In the dark most colours are too deep for a thin line.
  const { deep, soft } = accentShades(color, 'dark');
  return (
    <View style={styles.line}>
      <View style={[styles.tile, { backgroundColor: isDark ? soft : rgba(color, 0.12) }]}>
        <Icon name={icon} size={18} color={isDark ? deep : color} />
      </View>
      <View style={styles.words}>
        <Text style={[typeStyle('row'), { color: c.ink }]}>{title}</Text>
        {line ? <Text style={[typeStyle('meta'), { color: c.meta }]}>{line}</Text> : null}
      </View>
      {right}
    </View>
  );
}

interface MakeItYoursProps {
  preset: NichePreset | undefined;
  color: string;
  /**
   * A tile that is missing here counts as off. What the topic proposes must therefore be merged in
   * beforehand, as `shownOf` does.
   */
  shown: Readonly<Record<string, boolean>>;
  onToggle: (tile: string, shown: boolean) => void;
}

/** What a new community offers, each with a switch. */
export function MakeItYours({ preset, color, shown, onToggle }: MakeItYoursProps) {
  const { c } = useTheme();
  const { hub, community, createCommunity } = useStrings();
  return offersOf(preset).map(({ key, tile }) => {
    // The preset's own label wins and is looked up by `key`, the two general ones by `tile`. If
    // none is found, the tile's code is the title, which also names the switch for screen readers.
    const title =
      byCode(preset?.hubLabels ?? {}, key) ??
      byCode(hub.tiles, tile) ??
      byCode(createCommunity.offers, tile) ??
      tile;
    return (
      <View key={tile}>
        <View style={[styles.hairline, { backgroundColor: c.hairline }]} />
        <OfferLine
          icon={ICONS[tile] ?? 'star'}
          color={color}
          title={title}
          line={byCode(community.buy.addHints, tile) ?? byCode(createCommunity.offerLines, tile)}
          right={
            <Toggle
              value={shown[tile] ?? false}
              onValueChange={(on) => onToggle(tile, on)}
              accessibilityLabel={title}
            />
          }
        />
      </View>
    );
  });
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 60, paddingVertical: 8 },
  tile: { width: 36, height: 36, borderRadius: 11, alignItems: 'center', justifyContent: 'center' },
  words: { flex: 1, minWidth: 0, gap: 1 },
  hairline: { height: StyleSheet.hairlineWidth },
});
