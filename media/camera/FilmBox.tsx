import { type RefObject, useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import {
  FilmCamera,
  type FilmCameraHandle,
  type FilmCameraProps,
  type RecordedFilm,
} from '@/device/pictures/FilmCamera';
import { Button } from '@/kit/buttons/Button';
import { TopButton } from '@/kit/buttons/TopButton';
import { light, success } from '@/kit/feedback';
import { KitIcon } from '@/kit/icons/KitIcon';
import { Press } from '@/kit/press/Press';
import { Text } from '@/kit/text/Text';
import { radius } from '@/kit/theme/sizes';

import { askPermission, getPerm, type PermissionState } from '../permissions/askPermission';

const clock = (seconds: number) =>
  `${Math.floor(seconds / 60)}:${String(Math.floor(seconds % 60)).padStart(2, '0')}`;

interface FilmBoxProps extends Pick<FilmCameraProps, 'length'> {
  /** The camera that it begins with. */
  firstLens?: FilmCameraProps['lens'];
  busy?: boolean;
  maxSeconds: number;
  /** To end the recording from outside. */
  handle?: RefObject<FilmCameraHandle | null>;
  onStart: () => void;
  onFilm: (film: RecordedFilm, seconds: number) => void;
  onFailure: () => void;
}

/** The camera's picture with the button that records: the app's own, as other camera apps write films that are too large. */
export function FilmBox({
  busy = false,
  firstLens = 'front',
  length,
  maxSeconds,
  handle,
  ...on
}: FilmBoxProps) {
  const words = useStrings().reels.camera;
  const own = useRef<FilmCameraHandle>(null);
  const camera = handle ?? own;
  const [allowed, setAllowed] = useState<PermissionState | null>(null);
  const [isReady, setReady] = useState(false);
  const [lens, setLens] = useState(firstLens);
  const [seconds, setSeconds] = useState<number | null>(null);
  const isRecording = seconds !== null;
  useEffect(() => {
    void Promise.all([getPerm('camera'), getPerm('mic')]).then((states) =>
      setAllowed(states.find((state) => state !== 'granted') ?? 'granted'),
    );
  }, []);

  async function ask() {
    const state = await askPermission('camera');
    setAllowed(state === 'granted' ? await askPermission('mic') : state);
  }

  async function record() {
    if (!camera.current || !isReady) return;
    on.onStart();
    setSeconds(0);
    light();
    const startedAt = Date.now();
    const elapsed = () => Math.min(maxSeconds, Math.floor((Date.now() - startedAt) / 1000));
    const timer = setInterval(() => setSeconds(elapsed()), 250);
    const film = await camera.current.record(maxSeconds).catch(() => null);
    const took = elapsed() || maxSeconds;
    clearInterval(timer);
    setSeconds(null);
    success();
    if (film) on.onFilm(film, took);
    else on.onFailure();
  }

  if (allowed !== 'granted')
    return (
      <View style={[styles.frame, styles.low]}>
        <KitIcon name="video" size={32} color="#FFFFFF" />
        <Text style={styles.ask}>{words.ask}</Text>
        {allowed ? (
          <View>
            <Button small title={words.allow} onPress={() => void ask()} />
          </View>
        ) : null}
      </View>
    );
  return (
    <View style={styles.frame}>
      <FilmCamera ref={camera} lens={lens} length={length} onReady={() => setReady(true)} />
      {isRecording ? <Text style={styles.clock}>{clock(seconds)}</Text> : null}
      <View style={styles.foot}>
        <View style={styles.side} />
        <Press
          role="button"
          aria-label={isRecording ? words.stop : words.record}
          disabled={busy || !isReady}
          onPress={() => (isRecording ? camera.current?.stop() : void record())}
          style={[styles.shutter, (busy || !isReady) && styles.off]}
        >
          <View style={isRecording ? styles.square : styles.dot} />
        </Press>
        <View style={styles.side}>
          {isRecording ? null : (
            <TopButton
              glass
              kitIcon="repeat"
              label={words.flip}
              onPress={() => {
                setReady(false);
                setLens(lens === 'front' ? 'back' : 'front');
              }}
            />
          )}
        </View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  frame: {
    aspectRatio: 3 / 4,
    maxHeight: 560,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 14,
    overflow: 'hidden',
    borderRadius: radius.lg,
    backgroundColor: '#0B0E15',
  },
  low: { aspectRatio: undefined, height: 300 },
  ask: { maxWidth: 260, textAlign: 'center', color: '#FFFFFF' },
  clock: {
    position: 'absolute',
    top: 14,
    paddingHorizontal: 10,
    paddingVertical: 3,
    borderRadius: 10,
    color: '#FFFFFF',
    backgroundColor: 'rgba(210,40,40,0.9)',
  },
  foot: { position: 'absolute', bottom: 18, left: 0, right: 0, flexDirection: 'row', alignItems: 'center' },
  side: { flex: 1, alignItems: 'center' },
  shutter: {
    width: 72,
    height: 72,
    borderRadius: 36,
    borderWidth: 4,
    borderColor: '#FFFFFF',
    alignItems: 'center',
    justifyContent: 'center',
  },
  off: { opacity: 0.5 },
  dot: { width: 54, height: 54, borderRadius: 27, backgroundColor: '#E5342B' },
  square: { width: 28, height: 28, borderRadius: 7, backgroundColor: '#E5342B' },
});
