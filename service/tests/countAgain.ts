import type { StoredQuestion } from '@/contract/tests';

import { asWritten } from '../frame/words';
import { notify } from '../people/notifications';
import type { StoredCommunity } from '../world/StoredCommunity';
import type { World } from '../world/World';
import type { StoredAttempt, StoredTest } from './storedTests';
import { scoreOf } from './testRules';
import { testsSeenBy } from './testView';

/** The questions of one attempt, in the order in which its person got them. */
export const questionsOf = ({ questions }: StoredTest, { questionIds }: StoredAttempt): StoredQuestion[] =>
  questionIds.flatMap((id) => questions.find((each) => each.id === id) ?? []);

const CHANGED = {
  question: { en: 'A question was corrected.', hi: 'एक सवाल सुधारा गया।' },
  removed: { en: 'A question was taken out.', hi: 'एक सवाल हटाया गया।' },
  marking: { en: 'The marking was changed.', hi: 'अंक देने का तरीका बदला गया।' },
};

/** After a change of a test that was taken: whoever has other marks now hears of it, once, with those that count. */
export function countAgain(
  world: World,
  community: StoredCommunity,
  test: StoredTest,
  changed: keyof typeof CHANGED,
) {
  const told = new Set<string>();
  for (const attempt of test.attempts) {
    if (!attempt.submittedAt) continue;
    const before = attempt.score;
    attempt.score = scoreOf(questionsOf(test, attempt), attempt.answers, test.marking);
    if (attempt.score === before || attempt.practice || told.has(attempt.personId)) continue;
    // The page is closed to whoever has left, unless they bought the test.
    if (!testsSeenBy(community, attempt.personId).includes(test)) continue;
    told.add(attempt.personId);
    notify(world, attempt.personId, {
      type: 'test.corrected',
      title: asWritten(community.name, test.title),
      body: {
        en: `${CHANGED[changed].en} Your marks are now ${attempt.score}`,
        hi: `${CHANGED[changed].hi} अब आपके अंक: ${attempt.score}`,
      },
      communityId: community.id,
      link: `/community/${community.id}/tests/result/${attempt.id}`,
    });
  }
}
