import { useAuth } from '@/core/session/useAuth';
import { wayInStorage } from '@/device/storage/wayInStorage';

import { useStartIntent } from '../landing/useStartIntent';
import { comeBackTo, entryRoute } from '../links/entryRoute';
import { useSignUpDraft } from '../password/useSignUpDraft';
import { noteCodeSent } from './codeSentTime';
import type { CodeChallenge } from './useCodeChallenge';

const KEPT_MS = 10 * 60_000;

/** How far a person has come when they wait for their code. Never the password: that is asked for again. */
interface WayIn {
  challenge: CodeChallenge;
  sentAt: number;
  name: string;
  creator: boolean;
  proTrial: boolean;
  joins: string | null;
  joinCode: string | null;
  route: string | null;
}

function readWayIn(): WayIn | null {
  try {
    return JSON.parse(wayInStorage.get() ?? 'null');
  } catch {
    return null;
  }
}

/** Phones end the app, or reload its page, while its person reads the SMS. */
export function keepWayIn(challenge: CodeChallenge) {
  const { creator, proTrial, joins } = useStartIntent.getState();
  const wayIn: WayIn = {
    challenge,
    sentAt: Date.now(),
    name: useSignUpDraft.getState().name,
    creator,
    proTrial,
    joins,
    joinCode: useAuth.getState().pendingJoinCode,
    route: entryRoute(),
  };
  wayInStorage.set(JSON.stringify(wayIn));
}

export const forgetWayIn = () => wayInStorage.set(null);

/** Somebody waits for a code, and has not opened another link since. */
export function isCodeAwaited() {
  const wayIn = readWayIn();
  const opened = entryRoute();
  return wayIn !== null && Date.now() - wayIn.sentAt < KEPT_MS && (!opened || opened === wayIn.route);
}

/** Puts everything back as it was, and gives the code that is waited for. */
export function resumeWayIn(): CodeChallenge | null {
  const wayIn = readWayIn();
  const age = Date.now() - (wayIn?.sentAt ?? 0);
  if (!wayIn || age > KEPT_MS) {
    forgetWayIn();
    return null;
  }
  const { sentAt, name, creator, proTrial, joins = null, joinCode, route } = wayIn;
  const resendSeconds = Math.max(0, wayIn.challenge.resendSeconds - Math.floor(age / 1000));
  const challenge = { ...wayIn.challenge, resendSeconds };
  noteCodeSent(new Date(sentAt).toISOString());
  useSignUpDraft.getState().set(name, '');
  useStartIntent.setState({ creator, proTrial, joins });
  useAuth.getState().setPendingJoinCode(joinCode);
  if (route) comeBackTo(route);
  return challenge;
}
