import type { NicheKey } from '@/contract/niche';
import { checkList, checkText } from '../frame/checkField';
import { keptFor } from '../frame/keptFor';
import { on } from '../frame/on';
import { membershipOf, mustBeStaff, mySide } from '../world/access';
import { demoAnswers } from './demoAnswers';

/** What members answered to a community's questions, by person. */
export const answersOf = keptFor(demoAnswers);

on('GET /v1/communities/{communityId}/answers', ({ world, me, path }) => ({
  answers: answersOf(mySide(world, me, path.communityId)).get(me.id) ?? [],
}));

on('PUT /v1/communities/{communityId}/answers', ({ world, me, path, body }) => {
  const all = answersOf(mySide(world, me, path.communityId));
  const given = checkList<object>(body, 'answers').map((answer) => ({
    key: checkText(answer, 'key'),
    value: checkText(answer, 'value'),
  }));
  const kept = (all.get(me.id) ?? []).filter(({ key }) => !given.some((answer) => answer.key === key));
  all.set(me.id, [...kept, ...given]);
  return { answers: all.get(me.id)! };
});

/** What each topic asks its members. */
const QUESTIONS: Partial<Record<NicheKey, string>> = {
  exam_prep: 'exam',
  spiritual_astrology: 'sign',
  languages: 'level',
  parenting_kids: 'child_age',
};

on('GET /v1/communities/{communityId}/answers/summary', ({ world, me, path }) => {
  const community = mustBeStaff(world, me, path.communityId);
  const members = community.members.filter(
    ({ personId }) => personId !== community.creatorId && membershipOf(community, personId),
  );
  // After a change of topic, the old answers are kept, but don't count.
  const asked = community.niche && QUESTIONS[community.niche];
  const answerOf = (personId: string) =>
    answersOf(community)
      .get(personId)
      ?.find(({ key }) => key === asked);
  const given = members.flatMap(({ personId }) => answerOf(personId)?.value ?? []);
  const values = [...new Set(given)]
    .map((value) => ({ value, count: given.filter((each) => each === value).length }))
    .toSorted((a, b) => b.count - a.count);
  return { answered: given.length, members: members.length, values };
});
