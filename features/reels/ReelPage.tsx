import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useStore } from 'zustand';

import type { Reel } from '@/contract/reels';
import { compactCount } from '@/core/format/compactCount';
import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { KitIcon } from '@/kit/icons/KitIcon';
import { Grad } from '@/kit/pictures/Grad';
import { Press } from '@/kit/press/Press';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';

import { RailButton } from './RailButton';
import { ReelPlayer } from './ReelPlayer';
import { ReelProgress } from './ReelProgress';
import { ReelRing } from './ReelRing';
import type { ReelFilm } from './useReelPlayers';

export interface ReelHandlers {
  onLike: (reel: Reel) => void;
  onSave: (reel: Reel) => void;
  onComment: (reel: Reel) => void;
  onShare: (reel: Reel) => void;
  onReport: (reel: Reel) => void;
  onCta: (reel: Reel) => void;
  onMute: () => void;
  onTogglePause: (reel: Reel) => void;
  onRetry: (reel: Reel) => void;
}

interface ReelPageProps extends ReelHandlers {
  reel: Reel;
  height: number;
  isActive: boolean;
  /** Something lies over it: only the film is drawn. */
  hushed: boolean;
  film?: ReelFilm;
  muted: boolean;
  paused: boolean;
  /** The room that it keeps clear below. */
  foot: number;
}

/** One reel, as high as the window. */
export function ReelPage(props: ReelPageProps) {
  const { reel, height, isActive, hushed, film, paused, foot } = props;
  const words = useStrings().reels.feed;
  return (
    <View style={{ height }}>
      <ReelPlayer reel={reel} film={film} />
      <Press
        feel="none"
        role="button"
        aria-label={paused ? words.play : words.pause}
        disabled={!reel.playback.url}
        onPress={() => props.onTogglePause(reel)}
        style={styles.over}
      >
        {paused ? <KitIcon name="playfill" size={64} color="rgba(255,255,255,0.85)" /> : null}
      </Press>
      {film && isActive && !paused ? <FilmState film={film} onRetry={() => props.onRetry(reel)} /> : null}
      {hushed ? null : (
        <>
          <View style={styles.shade}>
            <Grad colors={['rgba(0,0,0,0)', 'rgba(0,0,0,0.72)']} angle={180} />
          </View>
          <View style={[styles.foot, { bottom: foot }]}>
            <View style={styles.row}>
              <About {...props} />
              <Rail {...props} />
            </View>
            {film && isActive ? <ReelProgress film={film} /> : <View style={styles.noStrip} />}
          </View>
        </>
      )}
    </View>
  );
}

function FilmState({ film, onRetry }: { film: ReelFilm; onRetry: () => void }) {
  const { reels, common } = useStrings();
  const status = useStore(film.state, (state) => state.status);
  if (status === 'ready') return null;
  return (
    <View style={[styles.over, status === 'loading' && styles.untouched]}>
      {status === 'loading' ? (
        <ReelRing />
      ) : (
        <View role="alert" style={styles.failed}>
          <Text style={styles.white}>{reels.player.failed}</Text>
          <Button small variant="secondary" title={common.retry} onPress={onRetry} />
        </View>
      )}
    </View>
  );
}

function About({ reel, onCta }: ReelPageProps) {
  const [isOpen, setOpen] = useState(false);
  const { caption, community, cta } = reel;
  return (
    <View style={styles.about}>
      <Text numberOfLines={1} style={[typeStyle('row'), styles.white]}>
        {community.name}
      </Text>
      {caption ? (
        <Text
          numberOfLines={isOpen ? undefined : 2}
          onPress={() => setOpen(!isOpen)}
          style={[typeStyle('meta'), styles.white]}
        >
          {caption}
        </Text>
      ) : null}
      {cta ? (
        <View style={styles.cta}>
          <Button small title={cta.label} onPress={() => onCta(reel)} />
        </View>
      ) : null}
    </View>
  );
}

function Rail(props: ReelPageProps) {
  const { reel, muted } = props;
  const words = useStrings().reels.feed;
  const { likes, comments, viewer } = reel;
  return (
    <View style={styles.rail}>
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

const styles = StyleSheet.create({
  over: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  untouched: { pointerEvents: 'none' },
  white: { color: '#FFFFFF' },
  failed: {
    alignItems: 'center',
    gap: 12,
    padding: 20,
    borderRadius: 16,
    backgroundColor: 'rgba(0,0,0,0.6)',
  },
  shade: { position: 'absolute', left: 0, right: 0, bottom: 0, height: 320, pointerEvents: 'none' },
  foot: { position: 'absolute', left: 16, right: 12, pointerEvents: 'box-none' },
  row: { flexDirection: 'row', alignItems: 'flex-end', gap: 16, pointerEvents: 'box-none' },
  about: { flex: 1, minWidth: 0, gap: 4, pointerEvents: 'box-none' },
  cta: { alignSelf: 'flex-start', marginTop: 8 },
  rail: { alignItems: 'center', gap: 18 },
  noStrip: { height: 24 },
});
