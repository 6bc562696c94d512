import type { Strings } from '@/strings/Strings';

import type { EventValues } from '../form/eventValues';
import type { TierDraft } from '../tiers/tierDrafts';

/** The two tickets of a kit class, the chosen one first. The platform counts the kits on the shop's shelf. */
export function kitTickets(
  { withKit, withKitPrice, classOnlyPrice }: EventValues,
  strings: Strings,
): TierDraft[] {
  const words = strings.eventForm.kitClass;
  const plain = { sold: 0, seats: '', start: '', end: '', description: '' };
  const both = [
    {
      ...plain,
      key: 'kit',
      name: words.withKit,
      price: withKitPrice,
      kit: true,
      classOnly: classOnlyPrice,
    },
    { ...plain, key: 'class', name: words.classOnly, price: classOnlyPrice, kit: false, classOnly: '' },
  ];
  return withKit ? both : both.toReversed();
}

/** Without a place, people join from home, and need a way in. */
export const kitClassKind = ({ location }: Pick<EventValues, 'location'>) =>
  location.trim() ? 'workshop' : 'online';

/** A kit class as it is checked and saved. Part payment may be left on from another kind, where nobody sees it. */
export const asEvent = (values: EventValues, strings: Strings): EventValues => ({
  ...values,
  kind: kitClassKind(values),
  free: false,
  deposit: false,
  tiers: kitTickets(values, strings),
});
