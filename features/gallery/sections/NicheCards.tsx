import { useQuery } from '@tanstack/react-query';
import { StyleSheet, View } from 'react-native';

import type { OfferKind } from '@/contract/offers';
import { reportTypesQuery } from '@/core/queries/consults';
import { catalogueQuery } from '@/core/queries/courses';
import { eventsQuery } from '@/core/queries/events';
import { marketQuery } from '@/core/queries/market';
import { HubCommunityContext } from '@/features/cards/cardContexts';
import { HubLinkCardView } from '@/features/cards/frame/HubCard';
import type { HubCardSpec } from '@/features/cards/frame/HubCardSpec';
import { useOfferCard } from '@/features/cards/offers/offerReads';
import { showToast } from '@/kit/dialogs/showToast';
import type { GallerySection } from '@/kit/gallery/GallerySection';
import { CHAT } from '@/kit/theme/chatLook';

import { FromRiverside } from '../FromRiverside';

const onOpen = () => showToast('Opened');

const InChat = ({ card }: { card: HubCardSpec }) => (
  <View style={styles.card}>
    <HubLinkCardView variant="chat" card={card} />
  </View>
);

interface OfferedProps {
  communityId: string;
  offer: OfferKind;
  id: string;
  kind: 'retreat' | 'guidedAudio' | 'mapGuide' | 'lookbook';
}

function Offered({ communityId, offer, id, kind }: OfferedProps) {
  const { data } = useOfferCard(communityId, offer, id);
  return data ? <InChat card={{ kind, label: data.title, data, onOpen }} /> : null;
}

/** The cards that read a record of their own, filled from the running club's items. */
function Cards({ communityId }: { communityId: string }) {
  const trip = useQuery(eventsQuery(communityId)).data?.find(({ kind }) => kind === 'trip');
  const course = useQuery(catalogueQuery(communityId)).data?.[0];
  const file = useQuery(marketQuery(communityId)).data?.products.find(({ kind }) => kind === 'digital');
  const report = useQuery(reportTypesQuery(communityId)).data?.[0];
  return (
    <HubCommunityContext value={communityId}>
      <View style={styles.cards}>
        {trip ? <Offered communityId={communityId} offer="event" id={trip.id} kind="retreat" /> : null}
        {course ? (
          <Offered communityId={communityId} offer="course" id={course.id} kind="guidedAudio" />
        ) : null}
        {file ? <Offered communityId={communityId} offer="product" id={file.id} kind="mapGuide" /> : null}
        {file ? <Offered communityId={communityId} offer="product" id={file.id} kind="lookbook" /> : null}
        {report ? (
          <InChat
            card={{
              kind: 'report',
              label: report.title,
              onOpen,
              data: { communityId, id: report.id, title: report.title },
            }}
          />
        ) : null}
      </View>
    </HubCommunityContext>
  );
}

const Samples = () => <FromRiverside>{(id) => <Cards communityId={id} />}</FromRiverside>;

export const section: GallerySection = { title: 'NicheCards', Samples };

const styles = StyleSheet.create({
  cards: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'flex-start', gap: 16 },
  card: { width: CHAT.size.offerWidth },
});
