/*
 * Shows a still picture with a play button for a stretch of a film, and swaps it for an embedded
 * web player once the parent says it is playing. The playing flag belongs to the parent: a press
 * calls onPlay, and the player appears when the prop comes back true. The embed's markup, address,
 * origin and allow rule come from clipEmbed.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { buildSettings } from '@/device/buildSettings';
import { ClipFrame } from '@/device/pictures/ClipFrame';
import { KitIcon } from '@/kit/icons/KitIcon';
import { Grad } from '@/kit/pictures/Grad';
import { Img } from '@/kit/pictures/Img';
import { Press } from '@/kit/press/Press';
import { useTheme } from '@/kit/theme/useTheme';

import { CLIP_EMBED_ORIGIN, clipEmbedAllows, clipEmbedHtml, clipEmbedUrl } from './clipEmbed';

interface ClipProps {
  videoId: string;
  start: number;
  end: number;
}

const ClipWebView = ({ videoId, start, end, title }: ClipProps & { title: string }) => (
  <ClipFrame
    html={clipEmbedHtml(videoId, start, end, title)}
    src={clipEmbedUrl(videoId, start, end)}
    origin={CLIP_EMBED_ORIGIN}
    title={title}
    allows={clipEmbedAllows}
  />
);

interface ClipPlayerProps extends Omit<ClipProps, 'videoId'> {
  /** Without one, the clip cannot be played. */
  videoId?: string;
  playing: boolean;
  onPlay: () => void;
  label: string;
}

/** A part of a film on its host's player, behind its picture until it is asked for. */
export function ClipPlayer({ videoId, start, end, playing, onPlay, label }: ClipPlayerProps) {
  const { c } = useTheme();
  const [hasFailed, setFailed] = useState(false);
  // Without a videoId the still view stays up even when playing is true. The key names the film
  // and both times, so a change in one of them builds a new player rather than reusing one set to
  // the old stretch.
  if (playing && videoId)
    return (
      <View style={styles.cover}>
        <ClipWebView
          key={`${videoId} ${start} ${end}`}
          videoId={videoId}
          start={start}
          end={end}
          title={label}
        />
      </View>
    );
  // The gradient lies under the picture and is what remains when there is no videoId or the
  // picture fails to load. A failed picture does not disable the play button; a missing videoId
  // does.
  return (
    <View style={styles.cover}>
      <Grad colors={c.button} angle={135} />
      {videoId && !hasFailed ? (
        <Img
          uri={`${buildSettings.clipPicturesUrl}/vi/${encodeURIComponent(videoId)}/hqdefault.jpg`}
          onError={() => setFailed(true)}
          style={StyleSheet.absoluteFill}
        />
      ) : null}
      <Press role="button" aria-label={label} disabled={!videoId} onPress={onPlay} style={styles.play}>
        <KitIcon name="playfill" size={20} color="#FFFFFF" />
      </Press>
    </View>
  );
}

const styles = StyleSheet.create({
  cover: {
    height: 150,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    borderTopLeftRadius: 18,
    borderTopRightRadius: 18,
    backgroundColor: '#0B0E15',
  },
  play: {
    width: 42,
    height: 42,
    borderRadius: 21,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(255,255,255,0.22)',
  },
});
