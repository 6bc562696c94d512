/*
 * Draws one reel as a tile to press: its picture, or an icon if it has none, with a tag on top and
 * two lines of text below. tag() works out the state once, and the result feeds both the visible
 * tag and the label that a screen reader speaks. The tile keeps no state of its own; selection and
 * the lower line come from the parent.
 */
import { StyleSheet, View } from 'react-native';

import type { Reel } from '@/contract/reels';
import { shortDate } from '@/core/format/shortDate';
import { useStrings } from '@/core/locale/useStrings';
import { KitIcon } from '@/kit/icons/KitIcon';
import { Tag, type TagTone } from '@/kit/marks/Tag';
import { Img } from '@/kit/pictures/Img';
import { Press } from '@/kit/press/Press';
import { Text } from '@/kit/text/Text';
import { radius } from '@/kit/theme/sizes';
import { useTheme } from '@/kit/theme/useTheme';

import { compact } from '../reelWords';

interface ReelTileProps {
  reel: Reel;
  selected: boolean;
  /** The width at which its picture is asked for. */
  thumbW: number;
  /** The line below its title. */
  sub: string;
  /**
   * Hands over the id alone, so the parent can look up the reel as it is at that moment.
   */
  onPick: (reelId: string) => void;
}

/**
 * A status that isn't listed gets the 'soft' tone.
 */
const TONES: Partial<Record<string, TagTone>> = { draft: 'line', archived: 'line' };

/** One of a community's reels, with its state. */
export function ReelTile({ reel, selected, thumbW, sub, onPick }: ReelTileProps) {
  const { c } = useTheme();
  const { reels, community } = useStrings();
  const { id, caption = '', status, hold, pinned, views, createdAt, playback } = reel;
  // Uses the first line of the caption, or the creation date if that line is blank: "Morning
  // run\nDay 3" gives "Morning run".
  const title = caption.split('\n', 1).join('').trim() || shortDate(createdAt);
  // The order matters: a hold comes before everything, so a held reel that is published shows the
  // hold and not its views. Next comes any status but published, with the raw status as the label
  // if there is no word for it. Only then do views count, led by the pinned mark if there is one.
  function tag(): { label: string; tone: TagTone } {
    if (hold) return { label: community.reels.held, tone: 'danger' };
    if (status !== 'published')
      return { label: reels.status[status] ?? status, tone: TONES[status] ?? 'soft' };
    const seen = reels.views(compact(views), views);
    return { label: pinned ? `${community.reels.pinned} · ${seen}` : seen, tone: 'line' };
  }
  const state = tag();
  // A tag with the 'line' tone gets the sheet colour behind it, as it lies on top of the picture.
  return (
    <Press
      role="button"
      aria-label={`${title}, ${state.label}`}
      accessibilityState={{ selected }}
      onPress={() => onPick(id)}
      style={styles.tile}
    >
      <View style={[styles.thumb, { backgroundColor: c.inset }, selected && styles.selected]}>
        {playback.thumbnailUrl ? (
          <Img uri={playback.thumbnailUrl} w={thumbW} recyclingKey={id} style={StyleSheet.absoluteFill} />
        ) : (
          <KitIcon name="reel" size={20} color={c.meta} />
        )}
        <Tag {...state} style={[styles.tag, state.tone === 'line' && { backgroundColor: c.sheet }]} />
      </View>
      <Text numberOfLines={1} variant="rowTitle">
        {title}
      </Text>
      <Text numberOfLines={1} variant="m">
        {sub}
      </Text>
    </Press>
  );
}

/**
 * The picture keeps two parts width to three parts height: a tile 120 wide has one 180 high.
 */
const styles = StyleSheet.create({
  tile: { gap: 2 },
  thumb: {
    aspectRatio: 2 / 3,
    marginBottom: 6,
    borderRadius: radius.sm,
    overflow: 'hidden',
    alignItems: 'center',
    justifyContent: 'center',
  },
  selected: { opacity: 0.7 },
  tag: { position: 'absolute', left: 6, bottom: 6, maxWidth: '92%' },
});
