import { useEffect, useRef } from 'react';
import {
  type LayoutChangeEvent,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  ScrollView,
  View,
} from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { Avatar } from '@/kit/people/Avatar';
import { Chip } from '@/kit/choices/Chip';
import { PopupContext, useSheetCanvas } from '@/kit/contexts';
import { hasSidewaysBar, sidewaysBar } from '@/kit/layout/sidewaysBar';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { hues, isHueKey } from '@/kit/theme/hues';
import { HueHold } from '@/kit/theme/themeScopes';
import { useTheme } from '@/kit/theme/useTheme';

import { logoOf } from '../communities/communityLook';
import { type CreateCommunity, createInLabels } from './createIn';

interface CreateInRowProps {
  communities: readonly CreateCommunity[];
  picked: string | null;
  onPick: (id: string) => void;
  /** How far the row reaches beyond its parent, to the edges of the screen. */
  bleed?: number;
  kicker?: boolean;
}

function useRestingColours() {
  const { c, isDark } = useTheme();
  const onCanvas = useSheetCanvas();
  return (theme: string | null) => {
    if (onCanvas) return { fill: c.sheet, ink: c.ink };
    const hue = hues[isHueKey(theme) ? theme : 'blue'];
    return isDark ? { fill: `rgba(${hue.rgb},0.22)`, ink: hue.bright } : { fill: hue.tint, ink: hue.deep };
  };
}

/** Keeps the picked chip in sight. */
function useReveal(picked: string | null, bleed: number) {
  const scroller = useRef<React.ComponentRef<typeof ScrollView>>(null);
  const places = useRef(new Map<string, { x: number; width: number }>());
  const row = useRef({ offset: 0, width: 0 });
  const reveal = () => {
    const chip = places.current.get(picked ?? '');
    const { offset, width } = row.current;
    if (!chip || !width) return;
    const [left, right] = [chip.x - bleed, chip.x + chip.width + bleed - width];
    const x = left < offset ? Math.max(0, left) : right > offset ? right : offset;
    if (x !== offset) scroller.current?.scrollTo({ x, animated: true });
  };
  useEffect(reveal);
  return {
    scroller,
    onScroll: ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
      row.current.offset = nativeEvent.contentOffset.x;
    },
    onLayout: ({ nativeEvent }: LayoutChangeEvent) => {
      row.current.width = nativeEvent.layout.width;
      reveal();
    },
    onChipLayout: (id: string, { nativeEvent }: LayoutChangeEvent) => {
      places.current.set(id, nativeEvent.layout);
      if (id === picked) reveal();
    },
  };
}

/** Asks in which community something new is made. */
export function CreateInRow({ communities, picked, onPick, bleed = 16, kicker = true }: CreateInRowProps) {
  const { c } = useTheme();
  const { createIn, createInA11y } = useStrings().manageTab.createSheet;
  const { scroller, onScroll, onLayout, onChipLayout } = useReveal(picked, bleed);
  const restOf = useRestingColours();
  const labels = createInLabels(communities);
  return (
    <View>
      {kicker ? (
        <Text style={[typeStyle('kick'), { color: c.ink3, marginBottom: 8 }]}>{createIn}</Text>
      ) : null}
      <ScrollView
        ref={scroller}
        horizontal
        role="radiogroup"
        aria-label={createIn}
        showsHorizontalScrollIndicator={hasSidewaysBar}
        scrollEventThrottle={64}
        onScroll={onScroll}
        onLayout={onLayout}
        style={[{ marginHorizontal: -bleed, flexGrow: 0 }, sidewaysBar]}
        contentContainerStyle={{ paddingHorizontal: bleed, gap: 8 }}
      >
        {communities.map((community) => {
          const { id, name, theme } = community;
          const label = labels.get(id) ?? name;
          const selected = id === picked;
          const chip = (
            <Chip
              variant="radio"
              label={label}
              selected={selected}
              accessibilityLabel={createInA11y(label)}
              maxWidth={label === name ? 200 : 290}
              rest={restOf(theme)}
              lead={<Avatar name={name} uri={logoOf(community)} size={26} hue={theme} />}
              onPress={() => onPick(id)}
            />
          );
          return (
            <View key={id} onLayout={(event) => onChipLayout(id, event)}>
              {selected ? (
                <HueHold value={isHueKey(theme) ? { hue: theme, accent: null } : null}>{chip}</HueHold>
              ) : (
                <PopupContext value={null}>{chip}</PopupContext>
              )}
            </View>
          );
        })}
      </ScrollView>
    </View>
  );
}
