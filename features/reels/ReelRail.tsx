/*
 * Draws the buttons of one reel without any state of its own: counts and the liked and saved marks
 * are read from the reel, so they change only when the parent hands over a changed one. Each press
 * gives the reel to its callback, except for the sound, which belongs to the whole feed.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import type { Reel } from '@/contract/reels';
import { compactCount } from '@/core/format/compactCount';
import { useStrings } from '@/core/locale/useStrings';
import { useLowWindow } from '@/kit/layout/windowKind';

import { RailButton } from './RailButton';

/**
 * ReelPage takes these as its own props too, apart from style, so a required handler added here
 * must also reach each page.
 */
export interface ReelRailProps {
  reel: Reel;
  muted: boolean;
  onLike: (reel: Reel) => void;
  onSave: (reel: Reel) => void;
  onComment: (reel: Reel) => void;
  onShare: (reel: Reel) => void;
  /** Out of the app; where there is room for it. */
  onShareOut?: (reel: Reel) => void;
  onReport: (reel: Reel) => void;
  onMute: () => void;
  style?: StyleProp<ViewStyle>;
}

/** What people do with a reel, as a column of buttons: over the film, or beside it where there is room. */
export function ReelRail({ style, ...props }: ReelRailProps) {
  // As a constant of its own, onShareOut stays known to be present inside the press handler.
  const { reel, muted, onShareOut } = props;
  const words = useStrings().reels.feed;
  const { likes, comments, viewer } = reel;
  const low = useLowWindow();
  return (
    <View style={[styles.rail, low && styles.low, style]}>
      <RailButton
        icon="heart"
        active={viewer.liked}
        label={compactCount(likes)}
        spoken={words.likes(likes)}
        onPress={() => props.onLike(reel)}
      />
      <RailButton
        icon="comment"
        label={compactCount(comments)}
        spoken={words.comments(comments)}
        onPress={() => props.onComment(reel)}
      />
      <RailButton
        icon="bookmark"
        active={viewer.saved}
        spoken={words.save}
        onPress={() => props.onSave(reel)}
      />
      <RailButton icon="send" spoken={words.share} onPress={() => props.onShare(reel)} />
      {onShareOut ? (
        <RailButton icon="upload" size={27} spoken={words.shareOut} onPress={() => onShareOut(reel)} />
      ) : null}
      <RailButton icon="flag" size={24} spoken={words.report} onPress={() => props.onReport(reel)} />
      <RailButton
        feather={muted ? 'volume-x' : 'volume'}
        size={26}
        spoken={muted ? words.soundOn : words.soundOff}
        onPress={props.onMute}
      />
    </View>
  );
}

/**
 * In a low window six buttons have five gaps of 10 and not 18, which saves 40.
 */
const styles = StyleSheet.create({ rail: { alignItems: 'center', gap: 18 }, low: { gap: 10 } });
