/*
 * Shows the one-to-one place in two blocks: the calls already booked, then the types of call that
 * can be booked. OneOnOne draws the booked calls itself and leaves the types to CallTypeCard.
 * Creator and member get the same lists from HubData, but other headings and another mark at the
 * end of a type's card.
 */
import { View } from 'react-native';

import type { BookingType } from '@/contract/bookings';
import { rupees } from '@/core/format/rupees';
import { useStrings } from '@/core/locale/useStrings';
import { whenWords } from '@/features/events/calls/callWords';
import { Icon } from '@/kit/icons/Icon';
import { Tag } from '@/kit/marks/Tag';
import { CreatorAvatar } from '@/kit/people/CreatorAvatar';
import { Text } from '@/kit/text/Text';
import { useTheme } from '@/kit/theme/useTheme';
import { publicAssetUrl } from '@/media/publicAssetUrl';

import { CardWords, HubCard } from '../../cards/HubCard';
import { hubStyles } from '../../cards/hubStyles';
import { RichTile } from '../../cards/RichTile';
import { SectionHead } from '../../cards/SectionHead';
import type { HubData } from '../../HubData';
import type { HubNav } from '../../HubNav';

/**
 * Audio alone gets the call picture; every other mode falls to the one-to-one picture.
 */
const markOf = (mode: BookingType['mode']) => (mode === 'audio' ? 'call' : 'one');

/**
 * Pressing the card leads to nav.book for creator and member alike. The creator flag changes only
 * the end of the card: a chevron for the creator, a tag with the word for booking for a member.
 */
function CallTypeCard({ type, creator, nav }: { type: BookingType; creator: boolean; nav: HubNav }) {
  const { hub, courses } = useStrings();
  const { c } = useTheme();
  const { id, title, description, durationMinutes, pricePaise, mode } = type;
  // Used twice, in the card's label and as the visible note, so both say the same. A price of zero
  // or none reads as free. The description is cut at its first line break to keep the card to one
  // line of text.
  const terms = `${hub.minutes(durationMinutes)} · ${pricePaise ? rupees(pricePaise) : courses.free}`;
  return (
    <HubCard label={`${title}, ${terms}`} onPress={() => nav.book(id)}>
      <RichTile kind={markOf(mode)} size={48} />
      <CardWords title={title} line={description.split('\n')[0]}>
        <Text variant="note">{terms}</Text>
      </CardWords>
      <View>
        {creator ? (
          <Icon name="chevron-right" size={18} color={c.meta} />
        ) : (
          <Tag label={hub.book} tone="soft" />
        )}
      </View>
    </HubCard>
  );
}

export function OneOnOne({ data: { calls, callTypes, creator }, nav }: { data: HubData; nav: HubNav }) {
  const strings = useStrings();
  const { hub } = strings;
  // The heading over the call types stands only when booked calls stand above them, where it is
  // needed to tell the two blocks apart. A block without entries is left out whole, heading
  // included.
  return (
    <View style={hubStyles.page}>
      {calls.length > 0 ? (
        <View style={hubStyles.block}>
          <SectionHead title={hub.bookedCalls} />
          {calls.map(({ id, type, startsAt, with: other }) => (
            <HubCard
              key={id}
              label={`${type.title} ${hub.callWith(other.name)}`}
              onPress={() => nav.booking(id)}
            >
              <CreatorAvatar name={other.name} uri={publicAssetUrl(other.avatarKey)} size={48} />
              <CardWords
                title={whenWords(startsAt, strings)}
                line={`${type.title} · ${hub.callWith(other.name)}`}
              />
            </HubCard>
          ))}
        </View>
      ) : null}
      {callTypes.length > 0 ? (
        <View style={hubStyles.block}>
          {calls.length > 0 ? <SectionHead title={creator ? hub.yourCallTypes : hub.bookCall} /> : null}
          {callTypes.map((type) => (
            <CallTypeCard key={type.id} type={type} creator={creator} nav={nav} />
          ))}
        </View>
      ) : null}
    </View>
  );
}
