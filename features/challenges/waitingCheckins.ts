import type { QueryClient } from '@tanstack/react-query';

import { CHECKIN_KEPT_MS } from '@/contract/agreed/waits';
import type { Challenge, ChallengeCheckin, SentCheckin } from '@/contract/challenge';
import { isForLater } from '@/core/api/isForLater';
import { keepTrying } from '@/core/boot/keepTrying';
import { dropSteps } from '@/core/cache/dropAccount';
import { editAnswer } from '@/core/cache/listEdits';
import { platformTime } from '@/core/clock/platformTime';
import { challengeQuery, challengesKey } from '@/core/queries/challenges';
import { OWN_WORDS, ownWords } from '@/core/session/ownWords';
import type { UploadFile } from '@/device/files/UploadFile';
import { showToast } from '@/kit/dialogs/showToast';
import { holdFile } from '@/media/storage/holdFile';

import { type ChallengeIds, checkIn } from './challengeCalls';
import { checkedIn } from './challengeRules';

/** A check-in that found no network. */
interface KeptCheckin extends ChallengeIds {
  /** The platform takes it once, however often it is sent. */
  clientKey: string;
  sent: SentCheckin;
  /** When its day is over. */
  dayEnds: number;
}

const nameOf = ({ clientKey }: KeptCheckin) => OWN_WORDS.checkins + clientKey;
const ignore = () => undefined;

interface Sending {
  stop: () => void;
  /** The check-in whose photo follows its words. */
  photoOf?: KeptCheckin;
}

/** By their names. */
const onTheirWay = new Map<string, Sending>();

function callOff(isMeant: (sending: Sending) => boolean) {
  for (const [name, sending] of onTheirWay)
    if (isMeant(sending)) {
      sending.stop();
      onTheirWay.delete(name);
    }
}

dropSteps.waitingCheckins = () => callOff(() => true);

/** When a check-in is deleted: its photo, still going up, would bring it back. The platform joins the two by day and words. */
export const dropLatePhoto = ({ id, today }: Challenge, { note }: ChallengeCheckin) =>
  callOff(({ photoOf }) => {
    if (photoOf?.challengeId !== id) return false;
    const { sent } = photoOf;
    return sent.day === today && (sent.note ?? null) === note;
  });

async function upload(photo: UploadFile) {
  const { startUpload } = await import('@/media/uploads/startUpload');
  return startUpload(photo, 'message').done;
}

/** Tries until it has arrived, or the app ends. A photo goes with words that were sent without it, and joins them. */
export function sendWhenOnline(client: QueryClient, kept: KeptCheckin, photo?: UploadFile) {
  const { clientKey, sent, dayEnds, ...path } = kept;
  let assetId: string | undefined;
  let onItsWay: ReturnType<typeof upload> | undefined;
  const name = nameOf(kept);
  if (onTheirWay.has(name)) return;
  const release = photo && holdFile(photo.uri);
  const { queryKey } = challengeQuery(path.communityId, path.challengeId);
  editAnswer(client, queryKey, (now) => (now.today === sent.day ? checkedIn(now) : now));
  const send = async () => {
    // Later it would count for another day.
    if (platformTime() > dayEnds + CHECKIN_KEPT_MS) return null;
    try {
      if (photo && !assetId) {
        // A line that comes and goes asks for it again, while it goes on by itself.
        onItsWay ??= upload(photo).finally(() => (onItsWay = undefined));
        assetId = await onItsWay;
        if (!onTheirWay.has(name)) return null;
      }
      return await checkIn(path, { ...sent, ...(assetId && { assetId }) }, clientKey);
    } catch (error) {
      if (isForLater(error)) throw error;
      return error as Error;
    }
  };
  const photoOf = photo && kept;
  onTheirWay.set(name, { stop: ignore, photoOf });
  const stop = keepTrying(send, (answer) => {
    release?.();
    onTheirWay.delete(name);
    ownWords.remove(name).catch(ignore);
    if (answer instanceof Error) showToast(answer, { tone: 'failed' });
    else if (answer) client.setQueryData(queryKey, answer);
    void client.invalidateQueries({ queryKey: challengesKey(path.communityId) });
  });
  onTheirWay.set(name, { stop, photoOf });
}

/** Keeps it on this phone, also when the app ends, until it has arrived. */
export function keepCheckin(client: QueryClient, kept: KeptCheckin) {
  ownWords.set(nameOf(kept), JSON.stringify(kept)).catch(ignore);
  sendWhenOnline(client, kept);
}

/** Goes on with those of the last run. */
export async function sendKeptCheckins(client: QueryClient) {
  for (const name of await ownWords.keys(OWN_WORDS.checkins)) {
    const kept = await ownWords.get(name);
    if (kept) sendWhenOnline(client, JSON.parse(kept) as KeptCheckin);
  }
}
