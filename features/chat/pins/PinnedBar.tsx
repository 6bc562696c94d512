import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import type { GroupMessage } from '@/contract/groupMessage';
import { useStrings } from '@/core/locale/useStrings';
import { KitIcon } from '@/kit/icons/KitIcon';
import { Press } from '@/kit/press/Press';
import { ScaledText } from '@/kit/text/ScaledText';
import { font } from '@/kit/theme/font';
import { useTheme } from '@/kit/theme/useTheme';

import { pinLine, pinMedia } from '../feed/pinLine';
import { Thumb } from './Thumb';

interface PinnedBarProps {
  pins: readonly GroupMessage[];
  /** Which one shows. */
  index: number;
  onPress: () => void;
  onList: () => void;
  background?: string | null;
}

/** The pinned posts, one at a time. */
export const PinnedBar = memo(function PinnedBar({
  pins,
  index,
  onPress,
  onList,
  background,
}: PinnedBarProps) {
  const { c } = useTheme();
  const words = useStrings().postLines.pins;
  const at = Math.min(Math.max(index, 0), pins.length - 1);
  const pin = pins[at];
  if (!pin) return null;
  const media = pinMedia(pin);
  const line = pinLine(pin) || words.media;
  const several = pins.length > 1;
  const tag = several ? words.nOfM(at + 1, pins.length) : words.one;
  return (
    <View style={background ? { backgroundColor: background } : null}>
      <View style={[styles.strip, { backgroundColor: c.sheet }]}>
        <Press
          feel="row"
          role="button"
          accessibilityLabel={`${tag}: ${line}`}
          onPress={onPress}
          style={styles.main}
        >
          <View style={[styles.pin, { backgroundColor: c.primarySoft }]}>
            <KitIcon name="pinTilt" size={16} color={c.accentInk} />
          </View>
          {media ? <Thumb assetId={media.assetId} video={media.kind === 'video'} /> : null}
          <ScaledText numberOfLines={1} style={[styles.line, { color: c.ink }]}>
            {line}
          </ScaledText>
          <ScaledText numberOfLines={1} style={[styles.tag, { color: c.meta }]}>
            {tag}
          </ScaledText>
        </Press>
        {several ? (
          <Press feel="round" role="button" accessibilityLabel={words.list} hitSlop={8} onPress={onList}>
            <KitIcon name="list" size={18} color={c.meta} />
          </Press>
        ) : null}
      </View>
    </View>
  );
});

const styles = StyleSheet.create({
  strip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    marginHorizontal: 12,
    marginTop: 2,
    marginBottom: 10,
    paddingRight: 14,
    borderRadius: 16,
    borderCurve: 'continuous',
  },
  main: {
    flex: 1,
    minWidth: 0,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    paddingVertical: 7,
    paddingLeft: 8,
    borderRadius: 16,
  },
  pin: { width: 30, height: 30, borderRadius: 15, alignItems: 'center', justifyContent: 'center' },
  line: { flex: 1, minWidth: 0, fontFamily: font.rn.semibold, fontSize: 14, lineHeight: 20 },
  tag: { flexShrink: 0, fontFamily: font.rn.regular, fontSize: 13, lineHeight: 18 },
});
