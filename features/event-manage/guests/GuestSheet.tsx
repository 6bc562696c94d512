/*
 * Shows the host one private detail of a guest, either the kit's address or a phone number, and
 * lets them copy it. `need` picks the lookup, the subtitle and the text style. Both lookups reduce
 * their answer to one display string or to nothing, so the sheet treats them alike.
 */
import type { Event, EventAttendee } from '@/contract/event';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { useUnkept } from '@/core/cache/useUnkept';
import { useStrings } from '@/core/locale/useStrings';
import { copyText } from '@/device/links/clipboard';
import { lookUpPhone } from '@/features/consults/phoneConsent';
import { spacedPhone } from '@/core/format/spacedPhone';
import { Button } from '@/kit/buttons/Button';
import { showToast } from '@/kit/dialogs/showToast';
import { Sheet } from '@/kit/sheet/Sheet';
import { ReadFailed } from '@/kit/states/ReadFailed';
import { Text } from '@/kit/text/Text';

import { guestName } from './attendeeLine';

/** What the host needs of a guest: where the kit goes, or the number to ring. */
export type GuestNeed = 'address' | 'number';

/**
 * Resolves to null when the platform has no address, which the sheet tells apart from a failed
 * read.
 */
async function kitAddress({ communityId, id: eventId }: Event, ticketId: string) {
  const { address } = await answerOf(
    api.GET('/v1/communities/{communityId}/events/{eventId}/tickets/{ticketId}/kit-address', {
      params: { path: { communityId, eventId, ticketId } },
    }),
  );
  if (!address) return null;
  const { name, line1, line2, city, state, pincode, phone } = address;
  // Empty parts are dropped before joining, so a missing `line2` or phone leaves no blank line.
  // City and pincode share one line.
  return [name, line1, line2, `${city} ${pincode}`, state, phone && spacedPhone(phone)]
    .filter(Boolean)
    .join('\n');
}

async function phoneNumber({ communityId }: Event, subjectId: string) {
  const phone = await lookUpPhone(communityId, { subjectType: 'ticket', subjectId });
  return phone && spacedPhone(phone);
}

interface GuestSheetProps {
  event: Event;
  guest: EventAttendee;
  need: GuestNeed;
  onClose: () => void;
}

export function GuestSheet({ event, guest, need, onClose }: GuestSheetProps) {
  const { eventTools, chatMenu } = useStrings();
  const words = eventTools.people;
  const { ticketId } = guest;
  // The key carries the need as well as the ticket, so an address and a number for the same ticket
  // aren't mixed up. Without text, `isSuccess` tells "none given" from "still loading", which
  // shows as an ellipsis. An error replaces the content only while there is no text to show.
  const {
    data: text,
    error,
    isSuccess,
    refetch,
  } = useUnkept(`${need} ${ticketId}`, () =>
    need === 'address' ? kitAddress(event, ticketId) : phoneNumber(event, ticketId),
  );
  // The toast waits for `copyText` to report success, so a failed copy isn't announced as done.
  const copy = async () => {
    if (text && (await copyText(text))) showToast(chatMenu.copied, { icon: 'check' });
  };
  return (
    <Sheet
      open
      onClose={onClose}
      title={guestName(guest)}
      subtitle={need === 'address' ? words.kitTo : words.phoneOf}
      footer={text ? <Button kitIcon="copy" title={words.copy} onPress={() => void copy()} /> : null}
    >
      {error && !text ? (
        <ReadFailed tight error={error} onRetry={() => void refetch()} />
      ) : (
        <Text
          selectable
          variant={need === 'address' ? 'body' : 'subheading'}
          tone={text ? undefined : 'muted'}
        >
          {text ?? (isSuccess ? words[need === 'address' ? 'noAddress' : 'noNumber'] : '…')}
        </Text>
      )}
    </Sheet>
  );
}
