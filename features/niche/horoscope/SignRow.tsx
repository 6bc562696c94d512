/*
 * Lays out the signs as a grid of radio buttons, with six or four to a row. The grid first
 * measures its own width, then `signColumns` picks the columns from that width and the length of
 * the names, and the cells are drawn on the next render. The choice itself belongs to the caller,
 * through `value` and `onPick`.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { Sign } from '@/contract/nichePosts';
import { useStrings } from '@/core/locale/useStrings';
import { useLayer } from '@/kit/contexts';
import { tap } from '@/kit/feedback';
import { Grad } from '@/kit/pictures/Grad';
import { instantPress } from '@/kit/press/instantPress';
import { Press } from '@/kit/press/Press';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

import { SIGNS } from '@/features/cards/niche/signs';
import { ZodiacIcon } from './ZodiacIcon';

const GAP = 6;
const CORNER = 13;

/**
 * Six columns leave five gaps, so at 390 wide a cell gets (390 - 30) / 6 = 60, just enough for
 * long names; at 389 it falls to four columns. Short names need 46, which is reached at 306. Both
 * six and four divide twelve, so the last row is full.
 */
export function signColumns(width: number, names: readonly string[]) {
  const least = names.some((name) => name.length > 8) ? 60 : 46;
  return least <= (width - 5 * GAP) / 6 ? 6 : 4;
}

interface SignRowProps {
  value: Sign | null;
  onPick: (sign: Sign) => void;
  /** Marked with a dot. */
  done?: ReadonlySet<Sign>;
}

/** The twelve signs, to choose one. */
export function SignRow({ value, onPick, done }: SignRowProps) {
  const { c } = useTheme();
  const { signs } = useStrings().lightKinds.horoscope;
  // The resting cells take another colour on a raised layer than on the page itself.
  const rest = useLayer() === 'raised' ? c.inset : c.sheet;
  // Zero until the first layout, and no cells are drawn till then, since their width would be
  // negative. With 320 and six columns, a cell is 48.3 wide, and the row takes 319.8.
  const [room, setRoom] = useState(0);
  const columns = signColumns(room, Object.values(signs));
  // Rounded down: a row that is a hair too wide would lose its last cell to the next.
  const width = Math.floor((10 * (room - GAP * (columns - 1))) / columns) / 10;
  return (
    <View
      role="radiogroup"
      style={styles.grid}
      onLayout={(event) => setRoom(Math.floor(event.nativeEvent.layout.width))}
    >
      {(room ? SIGNS : []).map((sign) => {
        const on = sign === value;
        // One colour for the icon and the dot, so the dot stays visible on the filled cell too.
        const mark = on ? '#FFFFFF' : c.primary;
        return (
          <Press
            key={sign}
            {...instantPress}
            role="radio"
            accessibilityLabel={signs[sign]}
            accessibilityState={{ selected: on, checked: on }}
            onPress={() => {
              tap();
              onPick(sign);
            }}
            style={[
              styles.cell,
              { width, backgroundColor: on ? c.primary : rest },
              on && { boxShadow: c.shadow.select },
            ]}
          >
            {on ? <Grad colors={c.select} angle={180} radius={CORNER} /> : null}
            <ZodiacIcon sign={sign} color={mark} />
            <Text numberOfLines={1} style={[styles.name, { color: on ? mark : c.ink2 }]}>
              {signs[sign]}
            </Text>
            {done?.has(sign) ? <View style={[styles.dot, { backgroundColor: mark }]} /> : null}
          </Press>
        );
      })}
    </View>
  );
}

/**
 * In `name`, the size and spacing come after the spread because they replace those of the type
 * style.
 */
const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: GAP },
  cell: { alignItems: 'center', gap: 4, paddingVertical: 10, borderRadius: CORNER },
  name: { ...typeStyle('metaSm'), fontSize: 11, letterSpacing: -0.2 },
  dot: { position: 'absolute', top: 7, right: 7, width: 6, height: 6, borderRadius: 3 },
});
