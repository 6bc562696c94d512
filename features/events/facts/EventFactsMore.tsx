import { type StyleProp, View, type ViewStyle } from 'react-native';

import type { Event } from '@/contract/event';
import { useStrings } from '@/core/locale/useStrings';

import { FactCard, FactRow } from './FactRow';
import { kitLine, recordingLine } from './factWords';

interface EventFactsMoreProps {
  event: Event;
  now: number;
  recording?: boolean;
  needs?: boolean;
  /** Off where the page lists the tickets with what they include. */
  included?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** What my ticket includes, or the only one there is. Of several, each says so where people choose. */
function includedIn({ tiers, myTicket }: Event) {
  const [only, another] = tiers;
  const tier = myTicket ? tiers.find(({ id }) => id === myTicket.tierId) : another ? null : only;
  return tier?.description?.trim();
}

/** What an event asks of those who come, and what a ticket brings. */
export function EventFactsMore(props: EventFactsMoreProps) {
  const { event, now, recording = true, needs = true, included: tellsIncluded = true, style } = props;
  const strings = useStrings();
  const words = strings.eventsMore;
  const included = tellsIncluded ? includedIn(event) : null;
  const toBring = needs ? event.needs.join(', ') : '';
  const kit = kitLine(event, strings);
  const promised = recording && !event.hasRecording ? recordingLine(event, strings, now) : null;
  if (!included && !toBring && !event.parentMustStay && !kit && !promised) return null;
  return (
    <View style={style}>
      <FactCard>
        {included ? <FactRow icon="ticket" title={strings.events.tiers.includes} meta={included} /> : null}
        {toBring ? <FactRow icon="check" title={words.youNeed} meta={toBring} /> : null}
        {event.parentMustStay ? (
          <FactRow icon="users" title={words.parentStays} meta={words.parentStaysMeta} />
        ) : null}
        {kit ? <FactRow icon="box" {...kit} /> : null}
        {promised ? <FactRow icon="video" {...promised} /> : null}
      </FactCard>
    </View>
  );
}
