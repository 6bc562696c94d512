/*
 * Shows event pieces with two real events of one community: one with several ticket tiers and one
 * trip. The wrapper hands over the community id, the events are loaded and searched, and the
 * pieces mount only when both are found. Tier choice and address live in local state, while the
 * reminder and calendar buttons call the app's real code for the trip.
 */
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';

import type { Event } from '@/contract/event';
import { useLocale } from '@/core/locale/useLocale';
import { useStrings } from '@/core/locale/useStrings';
import { eventsQuery } from '@/core/queries/events';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { Option } from '@/kit/choices/Option';
import { addressReady, EMPTY_ADDRESS } from '@/kit/forms/address';
import type { GallerySection } from '@/kit/gallery/GallerySection';
import { Sample } from '@/kit/gallery/Sample';
import { useNow } from '@/kit/useNow';

import { slotWord } from '../../events/eventWhen';
import { EventFactsMore } from '../../events/facts/EventFactsMore';
import { kitAddressReady } from '../../events/facts/factWords';
import { KitAddressBlock } from '../../events/facts/KitAddressBlock';
import { NotIncluded } from '../../events/facts/NotIncluded';
import { TicketFacts } from '../../events/facts/TicketFacts';
import { LeadEventCard } from '../pieces/events/LeadEventCard';
import { useReminder } from '../../events/reminders';
import { saveEventToCalendar } from '@/media/calendar/saveEventToCalendar';
import { TierPicker } from '../pieces/events/TierPicker';
import { TierPrice } from '../../events/tiers/TierPrice';
import { defaultTier } from '../../events/tiers/tierRules';
import { tierMeta } from '../../events/tiers/tierWords';
import { FromRiverside } from '../FromRiverside';

/**
 * These facts are laid over the trip, so the facts block has a kit, a parent rule and a recording
 * to show whatever the loaded event holds. The kit note is used again by the address block.
 */
const KIT = { kitIncluded: true, kitNote: 'A bib and a timing chip', parentMustStay: true, recordingDays: 7 };

/**
 * Expects both events to be loaded already, since the first tier is worked out from the race when
 * the state is created. Later changes to the race's tiers do not reset the choice.
 */
function Pieces({ race, trip }: { race: Event; trip: Event }) {
  const strings = useStrings();
  // The optional chaining covers a race without a default tier, in which case the picker starts
  // with no value.
  const [tier, setTier] = useState(defaultTier(race.tiers)?.id);
  const [address, setAddress] = useState(EMPTY_ADDRESS);
  const reminder = useReminder('event', trip.id);
  // The locale hook is called inside this array, so the array must be built on each render and
  // never behind a condition. A trip without a location gives an empty text.
  const facts = [
    ['When', slotWord(trip.startsAt, useLocale())],
    ['Where', trip.location ?? ''],
  ] as const;
  // The calendar entry needs an end, so a trip without one ends at the moment it starts. Among the
  // tier options only index 0 is on, whatever is pressed.
  return (
    <>
      <LeadEventCard event={trip} onPress={() => {}} />
      <Button
        variant="secondary"
        title={reminder.on ? 'Reminder is on' : 'Remind me'}
        onPress={reminder.toggle}
      />
      <Button
        variant="secondary"
        title="Add to calendar"
        onPress={() =>
          void saveEventToCalendar({ ...trip, source: 'event', endsAt: trip.endsAt ?? trip.startsAt })
        }
      />
      <TierPicker tiers={race.tiers} value={tier} onChange={setTier} />
      <Sample label="Tiers as options">
        {trip.tiers.map((each, at) => (
          <Option
            key={each.id}
            title={each.name}
            meta={tierMeta(each, strings)}
            on={at === 0}
            onPress={() => {}}
            right={(on) => <TierPrice tier={each} on={on} />}
          />
        ))}
      </Sample>
      <EventFactsMore event={{ ...trip, ...KIT, needs: ['Water', 'A cap'] }} now={useNow()} />
      <NotIncluded items={trip.notIncluded} />
      <Card>
        <TicketFacts facts={facts} />
      </Card>
      <KitAddressBlock
        value={address}
        onChange={setAddress}
        host="Meera Joshi"
        kitNote={KIT.kitNote}
        missing={!kitAddressReady(address, addressReady)}
      />
    </>
  );
}

function Events({ communityId }: { communityId: string }) {
  const events = useQuery(eventsQuery(communityId)).data;
  // More than two tiers means at least three, so the picker has a real choice to show. The first
  // match wins, and one event may serve as both race and trip if it meets both tests.
  const race = events?.find(({ tiers }) => tiers.length > 2);
  const trip = events?.find(({ kind }) => kind === 'trip');
  return race && trip ? <Pieces race={race} trip={trip} /> : null;
}

const Samples = () => <FromRiverside>{(id) => <Events communityId={id} />}</FromRiverside>;

export const section: GallerySection = { title: 'Events', Samples };
