/*
 * Tells people who asked for a reminder when a style can be ordered again, and puts the reminder
 * back if it closed before they ordered. Each run compares reminders with the current state of the
 * menu, so no event of opening has to be caught.
 */
import { everySecond } from '../frame/everySecond';
import { asWritten } from '../frame/words';
import { notify } from '../people/notifications';
import { forgetReminder, isReminded, keepReminder, remindTargets } from '../people/reminders';
import { noteTold, toldInVain } from '../people/toldInVain';
import { personBy } from '../world/access';
import { requestsOf } from './storedRequests';
import { offeredStyles, stylesOf } from './storedWork';
import { workMenuOf } from './storefront';

remindTargets.push(stylesOf);

// Who wanted to order while the creator was away or full hears that it can be done.
everySecond((world) => {
  for (const community of world.communities) {
    const styles = offeredStyles(community);
    if (styles.length === 0) continue;
    const { away, slots } = workMenuOf(world, community);
    // Without a monthly limit slots has no left to compare, and undefined is not 0: only being
    // away closes such a shop.
    const isClosed = away !== null || slots?.left === 0;
    for (const style of styles) {
      // A request without a style never matches. The dates are compared as text, which works for
      // ISO times of one format.
      const hasOrdered = (who: string, since: string) =>
        requestsOf(community).some(
          ({ requesterId, style: of, createdAt }) =>
            requesterId === who && of?.id === style.id && createdAt >= since,
        );
      if (isClosed) {
        for (const who of toldInVain(style, hasOrdered))
          keepReminder(personBy(world, who), 'style', style.id, community.id);
        continue;
      }
      for (const person of world.people.filter((each) => isReminded(each, 'style', style.id))) {
        // The reminder goes first, or the next run would send the same message again. noteTold
        // keeps what toldInVain looks at once the style closes.
        forgetReminder(person, 'style', style.id);
        noteTold(style, person.id);
        notify(world, person.id, {
          type: 'work.open',
          title: asWritten(style.name),
          body: { en: 'You can order this again', hi: 'अब इसे फिर से ऑर्डर कर सकते हैं' },
          communityId: community.id,
          link: `/community/${community.id}/made-to-order/style/${style.id}`,
        });
      }
    }
  }
});
