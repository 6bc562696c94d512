/*
 * Frames a picture with an optional white ring. A person goes to `PersonPhoto`, which picks photo
 * or letters itself; a community goes to `Img` with a `GroupMark` as fallback. `Tick` stands apart
 * and shares only the white and the styles.
 */
import { StyleSheet, View } from 'react-native';

import { GroupMark } from './GroupMark';
import { KitIcon } from '../icons/KitIcon';
import { Img } from '../pictures/Img';
import { PersonPhoto } from './PersonPhoto';
import { useTheme } from '../theme/useTheme';

const white = '#FFFFFF';

interface MarkProps {
  uri?: string | null;
  name: string;
  size?: number;
  round?: boolean;
  /**
   * Makes the frame a circle even when `round` is false.
   */
  person?: boolean;
  ring?: boolean;
}

/** A community's or a person's picture over a cover, set off by a white ring. */
export function Mark({ uri, name, size = 56, round = false, person = false, ring = true }: MarkProps) {
  // Corners scale from 16 at size 56: size 40 gives 11.43, rounded to 11.
  const borderRadius = round || person ? size / 2 : Math.round((size * 16) / 56);
  const box = { width: size, height: size, borderRadius };
  // The ring is a shadow outside the box, so it takes no room in the layout and neighbours must
  // leave 3 for it.
  const frame = [box, styles.frame, ring && styles.ring];
  if (person) {
    return (
      <View style={frame}>
        <PersonPhoto name={name} uri={uri} size={size} />
      </View>
    );
  }
  // `GroupMark` is not told about `round`; the clipping view around it cuts it to the circle.
  return (
    <View style={[frame, styles.clip]}>
      <Img
        uri={uri}
        w={size}
        h={size}
        accessibilityLabel={name}
        style={box}
        fallback={
          <View style={[{ borderRadius }, styles.clip]}>
            <GroupMark name={name} size={size} />
          </View>
        }
      />
    </View>
  );
}

/** A small disc with a tick in the community's colour. */
export function Tick() {
  const { c } = useTheme();
  return (
    <View style={[styles.tick, { backgroundColor: c.primary }]}>
      <KitIcon name="check" size={10} stroke={2.8} color={white} />
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { flexShrink: 0 },
  ring: { boxShadow: `0 0 0 3px ${white}` },
  clip: { overflow: 'hidden' },
  tick: {
    width: 16,
    height: 16,
    borderRadius: 8,
    flexShrink: 0,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
