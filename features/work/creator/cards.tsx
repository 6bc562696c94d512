/*
 * Draws the cards on which a creator reads a request: who asked for what, what was said at a step,
 * where the money is and where a parcel goes. The cards keep no state and work everything out from
 * the request they are given. Label and value pairs go through `linesOf`, which drops those
 * without a value, so a card can list its lines without asking first which of them apply.
 * `ParcelCard` also stands in the shipping form, which passes it a request with the newest address
 * put in.
 */
import { useRouter } from 'expo-router';
import { StyleSheet, View } from 'react-native';

import type { WorkEventKind, WorkRequest } from '@/contract/workRequests';
import { dotted } from '@/core/format/dotted';
import { firstName } from '@/core/format/firstName';
import { rupees } from '@/core/format/rupees';
import { shortDate } from '@/core/format/shortDate';
import { useStrings } from '@/core/locale/useStrings';
import { openInBrowser } from '@/device/links/openInBrowser';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { AddressLines } from '@/kit/forms/AddressLines';
import { Avatar } from '@/kit/people/Avatar';
import { Text } from '@/kit/text/Text';
import { wordsLeft } from '@/media/private/useDeleteFiles';
import { publicAssetUrl } from '@/media/publicAssetUrl';

import { BillLine } from '../pieces/BillLine';
import { StatusTag } from '../thread/StatusTag';
import { Files } from '../thread/Files';
import { eventText, requestTitleOf } from '../thread/workStatus';
import { ymd } from '../thread/workTimes';
import { budgetShort } from './workInbox';

/**
 * The empty kinds of value are allowed so that a line can be written as `known && text`. Labels
 * serve as React keys too, so no two lines of one list may share a label.
 */
type Lines = readonly (readonly [label: string, value: string | null | undefined | false])[];

/** What is known, line by line. */
const linesOf = (lines: Lines) =>
  lines.map(([label, value]) => (value ? <BillLine key={label} label={label} value={value} /> : null));

/** Who asked, and for what. */
export function RequesterCard({ r }: { r: WorkRequest }) {
  const strings = useStrings();
  const { chaseBalance, creatorPage: words } = strings.work;
  const router = useRouter();
  const { name, avatarKey } = r.requester;
  // The event that opened the request, whether it was asked for or ordered outright. It may be
  // missing, so what follows has to do without it.
  const asked = r.events.find(({ kind }) => kind === 'requested' || kind === 'ordered');
  // An empty body falls back to the brief just as a missing one does, because of `||`. Corrections
  // do not replace the first words: each follows below them as a block of its own, in the order of
  // the events.
  return (
    <Card kind="list" divided>
      <View style={styles.person}>
        <Avatar name={name} uri={publicAssetUrl(avatarKey)} size={44} shape="disc" />
        <View style={styles.words}>
          <Text variant="rowTitle" numberOfLines={1}>
            {name}
          </Text>
          <Text variant="m" numberOfLines={1}>
            {dotted(requestTitleOf(strings, r), shortDate(r.createdAt))}
          </Text>
        </View>
        <StatusTag status={r.status} balanceUnpaid={r.balanceUnpaid} parcel={r.delivery === 'parcel'} />
      </View>
      <View style={styles.text}>
        {/* What was chosen from the style's options stands below the brief. */}
        <Text selectable>{wordsLeft({ ...asked, body: asked?.body || r.brief }, strings)}</Text>
        <Files files={asked?.files ?? []} />
      </View>
      {r.events
        .filter(({ kind }) => kind === 'corrected')
        .map((event) => (
          <View key={event.id} style={styles.text}>
            <Text variant="m">{eventText(strings, event, r)}</Text>
            <Text selectable>{event.body}</Text>
          </View>
        ))}
      {linesOf([
        [words.budget, budgetShort(r.budgetMinPaise, r.budgetMaxPaise)],
        [words.neededBy, r.neededBy && ymd(r.neededBy)],
      ])}
      {r.balanceUnpaid ? (
        <View style={styles.text}>
          <Button
            variant="mini"
            accent
            icon="help-circle"
            title={chaseBalance}
            onPress={() => router.push('/(app)/help/new')}
          />
        </View>
      ) : null}
    </Card>
  );
}

/** The member's words about the last step of a kind, with what they sent along. */
export function SaidCard({ r, kind }: { r: WorkRequest; kind: WorkEventKind }) {
  const strings = useStrings();
  const words = strings.work.creatorPage;
  // A step can happen more than once, as with a second round of changes, and the latest one
  // counts. This relies on `events` running from old to new.
  const event = r.events.findLast((each) => each.kind === kind);
  const body = event && wordsLeft(event, strings);
  // Words or files are enough for a card; an amount alone is not. Since `body` can only be filled
  // where an event was found, `event` is certain to exist past this line.
  if (!body && !event?.files.length) return null;
  // The suggested amount gets a line only when it is there and not 0.
  return (
    <Card kind="list" divided>
      <View style={styles.text}>
        <Text variant="m">{words.says(firstName(r.requester.name))}</Text>
        {body ? <Text selectable>{body}</Text> : null}
        <Files files={event.files} />
      </View>
      {event.amountPaise ? <BillLine label={words.suggests} value={rupees(event.amountPaise)} /> : null}
    </Card>
  );
}

/** Where the money of a request is. */
export function WorkMoneyCard({ r }: { r: WorkRequest }) {
  const { creatorPage: words, quote } = useStrings().work;
  // Gives `false` for 0, which makes `linesOf` drop the line. With 150,000 paise paid and nothing
  // held, the paid line shows and the held one does not.
  const amount = (paise: number) => paise > 0 && rupees(paise);
  // What was paid skips `amount` on purpose of its line: it shows even at 0. The day and the price
  // are missing until there is a quote.
  return (
    <Card kind="list" divided>
      {linesOf([
        [quote.readyBy, r.quote && ymd(r.quote.deliverBy)],
        [words.price, r.quote && rupees(r.quote.pricePaise)],
        [words.paid, rupees(r.paidPaise)],
        [words.due, amount(r.balanceDuePaise)],
        [words.refunded, amount(r.refundedPaise)],
        [words.held, amount(r.heldPaise)],
        [words.released, amount(r.releasedPaise)],
      ])}
    </Card>
  );
}

/** Where a parcel goes, and how it travels. */
export function ParcelCard({ r }: { r: WorkRequest }) {
  const words = useStrings().work.creatorPage;
  const { shippingAddress, shipment } = r;
  // Taken into a constant so that the check below still holds inside `onPress`; TypeScript would
  // not carry it over for a property read again in there.
  const trackingUrl = shipment?.trackingUrl;
  // Without a shipment the three lines and the tracking button fall away, and the address stands
  // alone.
  return (
    <Card kind="list" divided>
      <View style={styles.text}>
        <Text variant="m">{words.sendTo}</Text>
        {shippingAddress ? <AddressLines a={shippingAddress} /> : null}
      </View>
      {linesOf([
        [words.courier, shipment?.courier],
        [words.trackingNumber, shipment?.trackingNumber],
        [words.arrivesOn, shipment?.arrivesOn && ymd(shipment.arrivesOn)],
      ])}
      {trackingUrl ? (
        <View style={styles.text}>
          <Button
            variant="mini"
            kitIcon="truck"
            title={words.track}
            onPress={() => void openInBrowser(trackingUrl)}
          />
        </View>
      ) : null}
    </Card>
  );
}

/**
 * `minWidth: 0` lets the column of words shrink below the width of its text on the web, so a long
 * name is cut short instead of pushing the status tag aside.
 */
const styles = StyleSheet.create({
  person: { flexDirection: 'row', alignItems: 'center', gap: 12, padding: 14 },
  words: { flex: 1, minWidth: 0 },
  text: { gap: 4, paddingVertical: 12, paddingHorizontal: 14 },
});
