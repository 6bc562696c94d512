import { everySecond } from '../frame/everySecond';
import { asWritten } from '../frame/words';
import { notify } from '../people/notifications';
import { forgetReminder, isReminded, remindTargets } from '../people/reminders';
import { offeredStyles, stylesOf } from './storedWork';
import { workMenuOf } from './storefront';

remindTargets.push(stylesOf);

// Who wanted to order while the creator was away or full hears once that it can be done.
everySecond((world) => {
  for (const community of world.communities) {
    const styles = offeredStyles(community);
    const asked = world.people.flatMap((person) =>
      styles.filter(({ id }) => isReminded(person, 'style', id)).map((style) => ({ person, style })),
    );
    if (asked.length === 0) continue;
    const { away, slots } = workMenuOf(world, community);
    if (away || slots?.left === 0) continue;
    for (const { person, style } of asked) {
      forgetReminder(person, 'style', style.id);
      notify(world, person.id, {
        type: 'work.open',
        title: asWritten(style.name),
        body: { en: 'You can order this again', hi: 'अब इसे फिर से ऑर्डर कर सकते हैं' },
        communityId: community.id,
        link: `/community/${community.id}/made-to-order/style/${style.id}`,
      });
    }
  }
});
