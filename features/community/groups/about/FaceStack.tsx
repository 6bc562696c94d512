/*
 * Lays up to three faces in a row, each pulled 10 over the one before. The row is hidden from
 * screen readers, so the names must be given in words beside it.
 */
import { StyleSheet, View } from 'react-native';

import { Avatar } from '@/kit/people/Avatar';
import { CreatorAvatar } from '@/kit/people/CreatorAvatar';
import { useTheme } from '@/kit/theme/useTheme';

/** Three faces, the first on top. */
export function FaceStack({ faces }: { faces: readonly { name: string; uri: string | null }[] }) {
  // Later siblings are painted over earlier ones, so zIndex falls with the position: 3, 2, 1.
  const { c } = useTheme();
  return (
    <View aria-hidden style={styles.row}>
      {faces.slice(0, 3).map(({ name, uri }, at) => (
        <View
          key={`${at}-${name}`}
          style={[
            styles.ring,
            { borderColor: c.sheet, backgroundColor: c.sheet, zIndex: 3 - at },
            at > 0 && styles.under,
          ]}
        >
          {uri ? (
            <CreatorAvatar name={name} uri={uri} size={32} />
          ) : (
            <Avatar name={name} size={32} shape="disc" />
          )}
        </View>
      ))}
    </View>
  );
}

/**
 * A face of 32 with a border of 2 on each side is 36 across, so a radius of 18 makes the ring
 * round.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', minWidth: 44 },
  ring: { borderWidth: 2, borderRadius: 18 },
  under: { marginLeft: -10 },
});
