/*
 * Takes one film from the camera or the gallery, passes it to useFilmUpload and replaces itself
 * with the posting page once there is an asset id. Camera films go through sendShot, which also
 * keeps them on the phone; gallery films go straight to send. A non-null percent means that a film
 * is on its way, and this holds back both the gallery button and a film brought back from an
 * earlier visit.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { dotted } from '@/core/format/dotted';
import { useStrings } from '@/core/locale/useStrings';
import type { UploadFile } from '@/device/files/UploadFile';
import type { FilmCameraHandle } from '@/device/pictures/FilmCamera';
import { pickFromLibrary } from '@/device/pictures/pickMedia';
import { sizeOf } from '@/device/pictures/sizeOf';
import { ManagePage, type Scroller } from '@/features/studio/ManagePage';
import { forgetFilesOf, useKeptFiles } from '@/features/tasks/send/useKeptFiles';
import { Button } from '@/kit/buttons/Button';
import { ProgressBar } from '@/kit/figures/ProgressBar';
import { useLeaveQuestion } from '@/kit/layout/useLeaveQuestion';
import { Stack } from '@/kit/page/Stack';
import { Text } from '@/kit/text/Text';
import { useNow } from '@/kit/useNow';
import { FilmBox } from '@/media/camera/FilmBox';
import { minutesLeft } from '@/media/uploads/minutesLeft';
import { useUploadStore } from '@/media/uploads/useUploadStore';
import { useRouterHere } from '@/shell/useRouterHere';

import { useAiVideo } from './reelCalls';
import { unpostedFilm } from './unposted';
import { LONGEST_SECONDS, useFilmUpload } from './useFilmUpload';

/**
 * Limits the camera alone; a film from the gallery may run up to LONGEST_SECONDS.
 */
const CAMERA_SECONDS = 60;

interface RecordReelProps {
  communityId: string;
  /** A time to post it, handed on. */
  at?: string;
}

/** The first step to a reel: a film from the camera or the gallery. */
export function RecordReel({ communityId, at }: RecordReelProps) {
  const router = useRouterHere();
  const { aiVideo, reels, states } = useStrings();
  const words = reels.camera;
  const ai = useAiVideo(communityId).data;
  const scroller = useRef<Scroller | null>(null);
  // Replaces the page, so that going back from the posting page doesn't land on the camera again.
  // While the AI settings are still loading, autoCc is '0'; `at` is left out altogether when there
  // is none.
  const goOn = (assetId: string) =>
    router.replace({
      pathname: '/(app)/community/[id]/reels/post',
      params: { id: communityId, assetId, autoCc: ai?.captions ? '1' : '0', ...(at && { at }) },
    });
  const { percent, storeId, problem, setProblem, unsent, send } = useFilmUpload(communityId, goOn);
  // Compared with null because 0 percent already counts as sending.
  const isSending = percent !== null;
  const camera = useRef<FilmCameraHandle>(null);
  const [isFilming, setFilming] = useState(false);
  // Whoever goes back while it films keeps what was filmed.
  useLeaveQuestion(isFilming, ({ stay }) => {
    // Staying keeps this page mounted, so that onFilm below can still receive the film that stop()
    // ends.
    camera.current?.stop();
    stay();
  });
  // A film of the camera is nowhere else: it outlasts an app that the phone ends.
  const [shot, setShot] = useState<UploadFile | null>(null);
  // Filling `shot` is what puts the film in the kept files. "Send again" calls send directly, as
  // the film has been kept by then.
  const sendShot = (film: UploadFile) => {
    setShot(film);
    void send(film);
  };
  const keptAs = `reel.${communityId}.shot`;
  // With no shot the list is empty, so a gallery film is not kept here. A kept film is sent anew
  // only when the page is idle; otherwise it would cut across the film being made or sent.
  useKeptFiles(keptAs, shot ? [{ file: shot, assetId: null }] : [], ([kept]) => {
    if (kept && !isFilming && !isSending) sendShot(kept.file);
  });
  // Runs when the page is left or the community changes. An app that the phone ends never gets to
  // this cleanup, which is why the kept film is still there at the next start.
  useEffect(() => () => forgetFilesOf(keptAs), [keptAs]);
  // An effect event reads isFilming and isSending as they are when the promise resolves, not as
  // they were when the effect ran. Someone who began to film in the meantime is not moved to
  // another page.
  const bringBack = useEffectEvent((film: string | null) => {
    if (film && !isFilming && !isSending) goOn(film);
  });
  useEffect(() => void unpostedFilm(communityId).then(bringBack), [communityId]);
  // Without a matching running upload this is undefined, and so is `left`; the line below the
  // camera then shows the percentage alone.
  const upload = useUploadStore(({ running }) => running.find(({ id }) => id === storeId));
  const now = useNow(5000, Date.now);
  const left = upload && minutesLeft(upload, now);

  async function pick() {
    const [film] = await pickFromLibrary({
      kinds: ['video'],
      most: 1,
      namedAfter: 'reel',
      maxSeconds: LONGEST_SECONDS,
    });
    // Nothing was chosen: an earlier camera film and its state stay untouched.
    if (!film) return;
    // The chosen film takes the place of a camera film, so the kept list goes back to empty.
    setShot(null);
    await send(film);
  }

  return (
    <ManagePage
      communityId={communityId}
      title={aiVideo.newReel}
      purpose={words.purpose}
      scrollRef={(next) => void (scroller.current = next)}
    >
      <Stack>
        <FilmBox
          handle={camera}
          busy={isSending}
          length="short"
          maxSeconds={CAMERA_SECONDS}
          onStart={() => {
            setFilming(true);
            setProblem(null);
            scroller.current?.scrollTo({ y: 0, animated: false });
          }}
          onFilm={(film, seconds) => {
            setFilming(false);
            sendShot({
              uri: film.uri,
              name: `reel-${Date.now()}.${film.ending}`,
              mimeType: film.mimeType,
              size: sizeOf(film.uri),
              durationSeconds: seconds,
            });
          }}
          onFailure={() => {
            // Without this the leave question would stay on after a failed recording, with no film
            // to wait for.
            setFilming(false);
            setProblem(words.recordFailed);
          }}
        />
        {isSending ? (
          <View style={styles.sending}>
            <Text variant="m">
              {dotted(words.sending(percent), left ? states.upload.minutesLeft(left) : null)}
            </Text>
            <ProgressBar value={percent / 100} />
          </View>
        ) : null}
        {problem ? (
          <Text role="alert" variant="m" tone="danger">
            {problem}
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

const styles = StyleSheet.create({ sending: { gap: 8 } });
