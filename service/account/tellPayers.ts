/*
 * Tells the people who pay in a creator's communities on which day that creator's account goes.
 * tellPayers walks the communities the person created, payersIn gathers pairs of person and link
 * from plans, batches and courses, and grouping by person leaves one notification for each person
 * and community. The order of the three sources decides which link that is: a plan comes before a
 * batch, and a batch before a course.
 */
import { hasEnded } from '../batches/months';
import { batchesOf, hasSeat } from '../batches/storedBatches';
import { wasTakenOut } from '../communities/takeOut';
import { learnerAccess } from '../courses/courseView';
import { coursesOf } from '../courses/storedCourses';
import { dateWords } from '../frame/timeWords';
import { opensNow, subscriptionsOf } from '../money/storedSubscriptions';
import { notify } from '../people/notifications';
import { isStaff } from '../world/access';
import type { Person } from '../world/Person';
import type { StoredCommunity } from '../world/StoredCommunity';
import type { World } from '../world/World';

/** Who counts on the creator from week to week: with a plan, in classes that cost something, or in a course that meets. */
function payersIn(world: World, community: StoredCommunity): { who: string; link: string }[] {
  // An open plan is not enough: a buyer who was taken out of the community is left aside.
  const plans = subscriptionsOf(world).filter(
    (plan) => plan.communityId === community.id && opensNow(plan) && !wasTakenOut(community, plan.buyerId),
  );
  // One person can stand here several times, say with a plan and a seat in a batch; tellPayers
  // sorts that out. The staff filter at the end covers the three sources alike.
  return [
    ...plans.map(({ id, buyerId }) => ({ who: buyerId, link: `/subscriptions/${id}` })),
    ...batchesOf(community)
      .filter((batch) => batch.feePaise > 0 && !hasEnded(batch))
      .flatMap(({ id, places }) =>
        places.filter(hasSeat).map(({ personId }) => ({
          who: personId,
          link: `/community/${community.id}/batches/${id}`,
        })),
      ),
    ...coursesOf(community)
      .filter(({ liveCall }) => liveCall)
      .flatMap((course) =>
        [...course.students.keys()]
          .filter((who) => learnerAccess(course, who).level === 'full')
          .map((who) => ({ who, link: `/courses/${course.id}` })),
      ),
  ].filter(({ who }) => !isStaff(community, who));
}

/** They would wait for somebody who is gone, and ask for the rest of their money only if they know it. */
export function tellPayers(world: World, me: Person, purgeAfter: string) {
  const day = dateWords(purgeAfter);
  // A group made by Map.groupBy holds at least one entry, in the order of payersIn, so first is
  // there. Whoever pays in two of the communities hears twice, once for each.
  for (const community of world.communities.filter(({ creatorId }) => creatorId === me.id))
    for (const [who, [first]] of Map.groupBy(payersIn(world, community), (each) => each.who))
      notify(world, who, {
        type: 'subscription.owner_leaving',
        title: {
          en: `${community.name} · ${me.displayName}’s account will be deleted on ${day.en}`,
          hi: `${community.name} · ${me.displayName} का अकाउंट ${day.hi} को हट जाएगा`,
        },
        body: {
          en: 'Nothing more is charged here. If you have paid for longer, ask about the rest under Me › Help. If they sign in before then, everything goes on.',
          hi: 'यहाँ अब और पैसे नहीं कटेंगे। अगर आपने आगे तक का पेमेंट किया है, तो बाकी समय के बारे में “मैं” › मदद में पूछें। वे उससे पहले साइन इन करें, तो सब चलता रहेगा।',
        },
        communityId: community.id,
        link: first!.link,
      });
}
