import { useRouter } from 'expo-router';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { indiaDate } from '@/contract/agreed/indiaDates';
import type { WorkFile, WorkRequest } from '@/contract/workRequests';
import { rupees } from '@/core/format/rupees';
import { shortDate } from '@/core/format/shortDate';
import { useStrings } from '@/core/locale/useStrings';
import { Card } from '@/kit/cards/Card';
import { KitTile } from '@/kit/cards/KitTile';
import { AddressLines } from '@/kit/forms/AddressLines';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Stack } from '@/kit/page/Stack';
import { Row } from '@/kit/rows/Row';
import { Text } from '@/kit/text/Text';
import { toHref } from '@/shell/toHref';

import { BillLine } from '../pieces/BillLine';
import { MtoPhotoRow } from '../pieces/SampleImage';
import { Stars } from '../pieces/Stars';
import { UsedBar } from '../pieces/UsedBar';
import { ymd } from '../thread/workTimes';
import { FileRow } from './FileRow';
import { type DoneKind, earlierFiles, piecePhotos } from './requestRules';

interface DonePageProps {
  kind: DoneKind;
  r: WorkRequest;
  first: string;
  onReport: () => void;
  onRate: (stars: number) => void;
  /** The thread, drawn at the page's end. */
  allMessages: ReactNode;
}

/** What a member sees once the work is there. */
export function DonePage({ kind, r, first, onReport, onRate, allMessages }: DonePageProps) {
  const router = useRouter();
  const { done, mto } = useStrings().work;
  const note = r.latestDelivery?.note;
  const ticket = r.disputeTicketId;
  return (
    <Stack>
      <Head kind={kind} r={r} first={first} />
      {kind === 'done' ? <Rating r={r} first={first} onRate={onRate} /> : null}
      {kind === 'shipped' ? <Parcel r={r} /> : null}
      <HandedOver r={r} />
      {note ? (
        <Card>
          <Text variant="m">{done.says(first)}</Text>
          <Text>{note}</Text>
        </Card>
      ) : null}
      {kind === 'files' && r.quote?.revisions ? (
        <Card>
          <UsedBar used={r.revisionsUsed} all={r.quote.revisions} />
        </Card>
      ) : null}
      <Card kind="list">
        <Row
          chevron
          wrap
          leading={<KitTile icon="help" tone="blue" />}
          title={ticket ? mto.openTicket : done.problem}
          meta={ticket ? undefined : done.problemMeta}
          onPress={() => (ticket ? router.push(toHref(`/help/${ticket}`)) : onReport())}
        />
      </Card>
      {allMessages}
    </Stack>
  );
}

/** All that its member gets, what came last first. */
export function HandedOver({ r }: { r: WorkRequest }) {
  const { done } = useStrings().work;
  const earlier = earlierFiles(r);
  return (
    <>
      <FileRows files={r.latestDelivery?.files ?? []} />
      {earlier.length > 0 ? (
        <View>
          <SectionLabel text={done.earlierFiles} />
          <FileRows files={earlier} />
        </View>
      ) : null}
    </>
  );
}

const FileRows = ({ files }: { files: readonly WorkFile[] }) =>
  files.length > 0 ? (
    <Card kind="list" divided>
      {files.map((file) => (
        <FileRow key={file.id} f={file} locked={file.locked} />
      ))}
    </Card>
  ) : null;

function Head({ kind, r, first }: Pick<DonePageProps, 'kind' | 'r' | 'first'>) {
  const { done, memberPage } = useStrings().work;
  const isShut = [...(r.latestDelivery?.files ?? []), ...earlierFiles(r)].some(({ locked }) => locked);
  const [icon, title, body] = {
    files: [
      'box',
      done.filesTitle,
      r.balanceDuePaise > 0 ? done.filesPay(rupees(r.balanceDuePaise)) : isShut && done.filesAccept,
    ] as const,
    shipped: ['truck', done.shippedTitle, done.shippedBody] as const,
    done: ['check', done.doneTitle, r.acceptedBy === 'auto' ? done.doneAuto : done.doneBody(first)] as const,
  }[kind];
  const byItself = r.acceptsAt && done.autoAccept(shortDate(r.acceptsAt));
  const back = r.refundedPaise > 0 && memberPage.states.settled(first, rupees(r.refundedPaise))[1];
  const agreedFor = kind === 'files' && r.quote?.deliverBy;
  const isEarly = agreedFor && r.acceptsAt && indiaDate(Date.parse(r.acceptsAt)) < agreedFor;
  return (
    <View style={styles.head}>
      <KitTile icon={icon} tone={kind === 'done' ? 'mint' : 'orange'} size={64} round />
      <Text role="heading" variant="title" style={styles.centred}>
        {title}
      </Text>
      <Text variant="purpose" style={styles.centred}>
        {[body, byItself, isEarly && done.agreedFor(ymd(agreedFor)), back].filter(Boolean).join(' ')}
      </Text>
    </View>
  );
}

function Rating({ r, first, onRate }: Pick<DonePageProps, 'r' | 'first' | 'onRate'>) {
  const { done, rated } = useStrings().work;
  if (!r.can.rate && !r.rating) return null;
  return (
    <Card style={styles.rating}>
      <Text weight="bold">{r.rating ? rated(r.rating) : done.howWas(first)}</Text>
      <Stars value={r.rating ?? 0} size={30} onPick={r.can.rate ? onRate : undefined} />
      {r.ratingNote ? <Text variant="m">{r.ratingNote}</Text> : null}
    </Card>
  );
}

/** A finished piece on its way. */
export function Parcel({ r }: { r: WorkRequest }) {
  const { done, memberPage } = useStrings().work;
  const { shipment, shippingAddress } = r;
  return (
    <Stack>
      <MtoPhotoRow ids={piecePhotos(r)} />
      <Card kind="list" divided>
        {shipment ? <BillLine label={done.courier} value={shipment.courier} /> : null}
        {shipment?.trackingNumber ? <BillLine label={done.number} value={shipment.trackingNumber} /> : null}
        {shipment?.arrivesOn ? <BillLine label={done.arrives} value={ymd(shipment.arrivesOn)} /> : null}
        {shippingAddress ? (
          <View style={styles.address}>
            <Text variant="m">{memberPage.goesTo}</Text>
            <AddressLines a={shippingAddress} />
          </View>
        ) : null}
      </Card>
      {shipment?.note ? (
        <Card>
          <Text>{shipment.note}</Text>
        </Card>
      ) : null}
    </Stack>
  );
}

const styles = StyleSheet.create({
  head: { alignItems: 'center', gap: 8, paddingVertical: 16, paddingHorizontal: 12 },
  centred: { textAlign: 'center' },
  rating: { alignItems: 'center', paddingVertical: 18 },
  address: { gap: 4, paddingVertical: 12, paddingHorizontal: 14 },
});
