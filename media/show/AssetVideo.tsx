import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { useScreenFocused } from '@/core/realtime/useScreenFocused';
import { leanNetwork } from '@/core/warm/leanNetwork';
import { FilmPicture } from '@/device/pictures/FilmPicture';
import { Press } from '@/kit/press/Press';

import { useReadyAsset } from '../assets/useReadyAsset';
import { useDoubleTap } from '../doubleTap/useDoubleTap';
import { useLike } from '../doubleTap/useLike';
import { filmRatio, WIDE } from './filmRatio';
import { lengthText } from './lengthText';
import { Player } from './Player';
import { PlayDisc } from './PlayDisc';
import { useSteadyRatio } from './useSteadyRatio';
import { VideoTag } from './VideoTag';

interface AssetVideoProps {
  assetId: string;
  width?: number | null;
  height?: number | null;
  durationSeconds?: number | null;
  /** The largest frame. */
  fit?: { maxWidth: number; maxHeight: number };
  /** Takes the place of playing in place. */
  onOpen?: () => void;
  /** Answers true when it gave a heart, which then shows over the picture. */
  onDoubleTap?: () => unknown;
  onLongPress?: () => void;
  /** Reaches from edge to edge of a card. */
  bleed?: boolean;
}

/** A stored film: its first picture, and a player once it is pressed, whose own buttons stay. */
export function AssetVideo(props: AssetVideoProps) {
  const { assetId, width, height, fit, onOpen, onDoubleTap, bleed = false } = props;
  const { playVideo } = useStrings().chatMedia;
  const { asset, url } = useReadyAsset(assetId);
  // A recycled frame shows another film, which stands still.
  const [started, setStarted] = useState<string>();
  const playing = started === assetId;
  const steady = useSteadyRatio(assetId, { width, height }, asset, WIDE);
  const ratio = filmRatio(steady, bleed);
  const seconds = props.durationSeconds ?? asset?.durationSeconds ?? 0;
  const open = onOpen ?? (() => setStarted(assetId));
  const { like, heart } = useLike(onDoubleTap);
  const tap = useDoubleTap(open, like);
  // A page that is drawn ahead loads no film yet; one that was in front keeps its pictures.
  const isInFront = useScreenFocused();
  const [wasInFront, setWasInFront] = useState(isInFront);
  if (isInFront && !wasInFront) setWasInFront(true);
  const room = fit && { width: Math.min(fit.maxWidth, fit.maxHeight * ratio) };
  return (
    <View style={[styles.frame, !bleed && styles.round, room, { aspectRatio: ratio }]}>
      {url && wasInFront && !leanNetwork() ? (
        <FilmPicture key={assetId} url={url} style={StyleSheet.absoluteFill} />
      ) : null}
      {playing && url ? (
        <Player key={assetId} url={url} id={assetId} />
      ) : (
        <Press
          feel="wide"
          role="button"
          aria-label={playVideo}
          disabled={!url}
          onPress={onDoubleTap ? tap : open}
          onLongPress={props.onLongPress}
          style={styles.poster}
        >
          <PlayDisc asset={asset} ready={!!url} light={bleed} />
          {bleed ? <VideoTag side="left" named /> : null}
          {seconds > 0 ? <VideoTag side="right" marked={!bleed} text={lengthText(seconds)} /> : null}
        </Press>
      )}
      {heart}
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { width: '100%', maxWidth: '100%', overflow: 'hidden', backgroundColor: '#11151F' },
  round: { borderRadius: 14 },
  poster: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
});
