import type { StoredCommunity } from '../world/StoredCommunity';
import type { StoredMessage } from '../world/StoredMessage';
import type { StoredChallenge } from './StoredChallenge';
import { challengesOf } from './storedChallenges';

/** Whoever corrects the post of a day corrects its task: people read it on the page of the challenge, too. */
export function correctDay(community: StoredCommunity, { kind, payload, body }: StoredMessage) {
  if (kind !== 'challenge' || !body) return;
  const challenge = challengesOf(community).find(({ id }) => id === payload?.challengeId);
  const task = challenge && taskOf(challenge, Number(payload?.day));
  if (!task) return;
  const [title = '', ...more] = body.trim().split('\n');
  // The post says one of the two.
  Object.assign(task, { title, [task.body === null ? 'prompt' : 'body']: more.join('\n').trim() || null });
}

/** A day that was left open gets its task now. In one that repeats, these words would go out again each week. */
function taskOf(challenge: StoredChallenge, day: number) {
  const { dayTemplates, checkin, repeatWeekly } = challenge;
  const planned = dayTemplates.find((template) => template.day === day);
  if (planned || repeatWeekly) return planned;
  const task = { day, title: '', body: null, checkin, prompt: null, aiLabel: false };
  challenge.dayTemplates = [...dayTemplates, task];
  return task;
}
