import { useRouter } from 'expo-router';
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { FilmCamera, type FilmCameraHandle } from '@/device/FilmCamera';
import { pickFromLibrary } from '@/device/pickMedia';
import { sizeOf } from '@/device/sizeOf';
import { ManagePage, type Scroller } from '@/features/studio/ManagePage';
import { Button } from '@/kit/buttons/Button';
import { TopButton } from '@/kit/buttons/TopButton';
import { light, success } from '@/kit/feedback';
import { ProgressBar } from '@/kit/figures/ProgressBar';
import { KitIcon } from '@/kit/icons/KitIcon';
import { Stack } from '@/kit/page/Stack';
import { Press } from '@/kit/press/Press';
import { Text } from '@/kit/text/Text';
import { radius } from '@/kit/theme/sizes';
import { askPermission, getPerm, type PermissionState } from '@/media/permissions/askPermission';

import { reelClock } from './clipClock';
import { useAiVideo } from './reelCalls';
import { LONGEST_SECONDS, useFilmUpload } from './useFilmUpload';

const CAMERA_SECONDS = 60;

interface RecordReelProps {
  communityId: string;
  /** A time to post it, handed on. */
  at?: string;
}

/** The first step to a reel: a film from the camera or the gallery. */
export function RecordReel({ communityId, at }: RecordReelProps) {
  const router = useRouter();
  const { aiVideo, reels } = useStrings();
  const words = reels.camera;
  const ai = useAiVideo(communityId).data;
  const scroller = useRef<Scroller | null>(null);
  const { percent, problem, setProblem, unsent, send } = useFilmUpload(communityId, (assetId) =>
    router.replace({
      pathname: '/(app)/community/[id]/reels/post',
      params: { id: communityId, assetId, autoCc: ai?.captions ? '1' : '0', ...(at && { at }) },
    }),
  );
  const isSending = percent !== null;

  async function pick() {
    const [film] = await pickFromLibrary({
      kinds: ['video'],
      most: 1,
      namedAfter: 'reel',
      maxSeconds: LONGEST_SECONDS,
    });
    if (film) await send(film);
  }

  return (
    <ManagePage
      communityId={communityId}
      title={aiVideo.newReel}
      purpose={words.purpose}
      scrollRef={(next) => void (scroller.current = next)}
    >
      <Stack>
        <Camera
          busy={isSending}
          onStart={() => {
            setProblem(null);
            scroller.current?.scrollTo({ y: 0, animated: false });
          }}
          onFilm={(film, seconds) =>
            void send({
              uri: film.uri,
              name: `reel-${Date.now()}.${film.ending}`,
              mimeType: film.mimeType,
              size: sizeOf(film.uri),
              durationSeconds: seconds,
            })
          }
          onFailure={() => setProblem('recordFailed')}
        />
        {isSending ? (
          <View role="status" style={styles.sending}>
            <Text variant="m">{words.sending(percent)}</Text>
            <ProgressBar value={percent / 100} />
          </View>
        ) : null}
        {problem ? (
          <Text role="alert" variant="m" tone="danger">
            {words[problem]}
          </Text>
        ) : null}
        {unsent ? (
          <Button kitIcon="refresh" title={words.sendAgain} onPress={() => void send(unsent)} />
        ) : null}
        <Button
          variant="secondary"
          kitIcon="image"
          title={words.gallery}
          disabled={isSending}
          onPress={() => void pick()}
        />
      </Stack>
    </ManagePage>
  );
}

interface CameraProps {
  busy: boolean;
  onStart: () => void;
  onFilm: (film: NonNullable<Awaited<ReturnType<FilmCameraHandle['record']>>>, seconds: number) => void;
  onFailure: () => void;
}

function Camera({ busy, onStart, onFilm, onFailure }: CameraProps) {
  const words = useStrings().reels.camera;
  const camera = useRef<FilmCameraHandle>(null);
  const [allowed, setAllowed] = useState<PermissionState | null>(null);
  const [isReady, setReady] = useState(false);
  const [lens, setLens] = useState<'front' | 'back'>('front');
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
    onStart();
    setSeconds(0);
    light();
    const startedAt = Date.now();
    const elapsed = () => Math.min(CAMERA_SECONDS, Math.floor((Date.now() - startedAt) / 1000));
    const timer = setInterval(() => setSeconds(elapsed()), 250);
    const film = await camera.current.record(CAMERA_SECONDS).catch(() => null);
    const length = elapsed() || CAMERA_SECONDS;
    clearInterval(timer);
    setSeconds(null);
    success();
    if (film) onFilm(film, length);
    else onFailure();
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
      <FilmCamera ref={camera} lens={lens} onReady={() => setReady(true)} />
      {isRecording ? <Text style={styles.clock}>{reelClock(seconds)}</Text> : null}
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
  sending: { gap: 8 },
});
