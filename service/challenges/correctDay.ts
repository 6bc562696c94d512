import type { StoredCommunity } from '../world/StoredCommunity';
import type { StoredMessage } from '../world/StoredMessage';
import { challengesOf } from './storedChallenges';

/** Whoever corrects the post of a day corrects its task: people read it on the page of the challenge, too. */
export function correctDay(community: StoredCommunity, { kind, payload, body }: StoredMessage) {
  if (kind !== 'challenge' || !body) return;
  const challenge = challengesOf(community).find(({ id }) => id === payload?.challengeId);
  const task = challenge?.dayTemplates.find(({ day }) => day === payload?.day);
  if (!task) return;
  const [title = '', ...more] = body.trim().split('\n');
  // The post says one of the two.
  Object.assign(task, { title, [task.body === null ? 'prompt' : 'body']: more.join('\n').trim() || null });
}
