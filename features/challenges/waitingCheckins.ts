import type { QueryClient } from '@tanstack/react-query';

import { CHECKIN_KEPT_MS } from '@/contract/agreed/waits';
import type { SentCheckin } from '@/contract/challenge';
import { isForLater } from '@/core/api/isForLater';
import { keepTrying } from '@/core/boot/keepTrying';
import { dropSteps } from '@/core/cache/dropAccount';
import { editAnswer } from '@/core/cache/listEdits';
import { sameAccount } from '@/core/cache/sessionOwner';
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

/** What ends the tries of each, by its name. */
const onTheirWay = new Map<string, () => void>();

dropSteps.waitingCheckins = () => {
  for (const stop of onTheirWay.values()) stop();
  onTheirWay.clear();
};

/** Gives nothing where the photo is refused. */
async function upload(photo: UploadFile) {
  try {
    const { startUpload } = await import('@/media/uploads/startUpload');
    return await startUpload(photo, 'message').done;
  } catch (error) {
    if (isForLater(error)) throw error;
    return undefined;
  }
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
    // Others see it until its day is over.
    if (photo && !assetId && platformTime() < dayEnds) {
      const isSamePerson = sameAccount();
      // A line that comes and goes asks for it again, while it goes on by itself.
      onItsWay ??= upload(photo).finally(() => (onItsWay = undefined));
      assetId = await onItsWay;
      if (!isSamePerson()) return null;
    }
    return checkIn(path, { ...sent, ...(assetId && { assetId }) }, clientKey).catch((error: Error) => {
      if (isForLater(error)) throw error;
      return error;
    });
  };
  onTheirWay.set(name, ignore);
  const stop = keepTrying(send, (answer) => {
    release?.();
    onTheirWay.delete(name);
    ownWords.remove(name).catch(ignore);
    if (answer instanceof Error) showToast(answer, { tone: 'failed' });
    else if (answer) client.setQueryData(queryKey, answer);
    void client.invalidateQueries({ queryKey: challengesKey(path.communityId) });
  });
  onTheirWay.set(name, stop);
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
