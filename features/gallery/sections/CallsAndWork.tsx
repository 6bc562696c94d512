import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { myBookingsQuery } from '@/core/queries/bookings';
import { madeToOrderQuery, myWorkQuery, workRequestQuery } from '@/core/queries/work';
import { Card } from '@/kit/cards/Card';
import { AddressLines } from '@/kit/forms/AddressLines';
import type { GallerySection } from '@/kit/gallery/GallerySection';
import { Sample } from '@/kit/gallery/Sample';
import { LoadFailed } from '@/shell/LoadFailed';

import { BookingCancelledPage } from '../../events/calls/BookingCancelledPage';
import { BookingHoldPage } from '../../events/calls/BookingHoldPage';
import { PhoneCallSteps } from '../../events/calls/PhoneCallSteps';
import { SharedNumberBlock } from '../pieces/events/SharedNumberBlock';
import { ShareNumberSheet } from '../../events/calls/ShareNumberSheet';
import { MtoMoneyRow } from '../pieces/work/MtoMoneyRow';
import { OpenableFile } from '../../work/pieces/OpenableFile';
import { Pill } from '../../work/pieces/Pill';
import { MtoPhotoRow } from '../../work/pieces/SampleImage';
import { SlotsBar } from '../../work/pieces/SlotsBar';
import { Attachments } from '../../work/thread/Attachments';
import { EarlierQuotes } from '../../work/thread/EarlierQuotes';
import { OrderSteps } from '../../work/thread/OrderSteps';
import { StatusCard } from '../../work/thread/StatusCard';
import { StatusTag } from '../../work/thread/StatusTag';
import { Thread } from '../../work/thread/Thread';
import { WorkSteps } from '../../work/thread/WorkSteps';
import { requestTitleOf, stepOf } from '../../work/thread/workStatus';
import { fileSize } from '../../work/workFiles';
import { FromRiverside } from '../FromRiverside';

const PHONE = '+919810000002';
const ADDRESS = {
  name: 'Arjun Patel',
  line1: '12 College Road',
  city: 'Nashik',
  state: 'Maharashtra',
  pincode: '422005',
};

function Calls() {
  const booking = useQuery(myBookingsQuery()).data?.at(-1);
  const [createdAt] = useState(() => new Date(Date.now() - 200_000).toISOString());
  const [asks, setAsks] = useState(false);
  if (!booking) return null;
  const creator = booking.with.name;
  const [ask, close] = [() => setAsks(true), () => setAsks(false)];
  return (
    <>
      <BookingHoldPage booking={{ ...booking, createdAt }} onPay={ask} onPickAgain={ask} />
      <BookingCancelledPage booking={booking} onBookAgain={ask} />
      <SharedNumberBlock creator={creator} phone={PHONE} onStop={ask} />
      <PhoneCallSteps booking={booking} />
      <ShareNumberSheet
        open={asks}
        onClose={close}
        creator={creator}
        phone={PHONE}
        onShare={close}
        onSkip={close}
      />
    </>
  );
}

function Work({ communityId }: { communityId: string }) {
  const { mto } = useStrings().work;
  const store = useQuery(madeToOrderQuery(communityId)).data;
  const photos = store?.styles.flatMap(({ sampleAssetIds }) => sampleAssetIds) ?? [];
  return (
    <Card>
      {store?.slots ? <SlotsBar {...store.slots} /> : null}
      <MtoPhotoRow ids={photos} />
      <OpenableFile id={photos[0] ?? ''} name="sketch.webp" meta={fileSize(84_000)} />
      <OpenableFile
        id=""
        name="Training plan.pdf"
        meta={fileSize(2_500_000)}
        locked
        lockLabel="Pay to open"
      />
      <MtoMoneyRow title="₹500" meta="Deposit" />
      <View style={{ flexDirection: 'row', gap: 6 }}>
        {(['mint', 'gold', 'line', 'accent'] as const).map((tone) => (
          <Pill key={tone} label={mto.file} tone={tone} />
        ))}
      </View>
      <AddressLines a={ADDRESS} />
    </Card>
  );
}

/** A request of mine whose files are still locked. */
function Request({ communityId }: { communityId: string }) {
  const strings = useStrings();
  const first = useQuery(myWorkQuery()).data?.requests.find(({ status }) => status === 'delivered')?.id ?? '';
  const r = useQuery({ ...workRequestQuery(communityId, first), enabled: first !== '' }).data;
  if (!r) return <WorkSteps />;
  const { status, delivery } = r;
  return (
    <>
      <StatusCard
        title={requestTitleOf(strings, r)}
        meaning={strings.work.stepMeaning[r.step] ?? ''}
        tag={strings.work.status[status]}
        step={stepOf(r)}
        parcel={delivery === 'parcel'}
      >
        <StatusTag status={status} parcel={delivery === 'parcel'} />
      </StatusCard>
      <WorkSteps r={r} />
      <OrderSteps request={r} big />
      <Attachments files={r.latestDelivery?.files ?? []} me={false} />
      <EarlierQuotes r={{ ...r, quote: null }} />
      <Thread r={r} />
    </>
  );
}

const Samples = () => (
  <FromRiverside>
    {(id) => (
      <>
        <Calls />
        <Sample label="Made to order">
          <Work communityId={id} />
          <Request communityId={id} />
        </Sample>
        <Sample label="A page that is gone, and one that cannot be reached">
          <LoadFailed missing />
          <LoadFailed onRetry={() => {}} />
        </Sample>
      </>
    )}
  </FromRiverside>
);

export const section: GallerySection = { title: 'CallsAndWork', Samples };
