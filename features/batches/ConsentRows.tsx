import { useQuery } from '@tanstack/react-query';
import { useRouter } from 'expo-router';

import { useStrings } from '@/core/locale/useStrings';
import { childConsentsQuery } from '@/core/queries/batches';
import { Card } from '@/kit/cards/Card';
import { KitTile } from '@/kit/cards/KitTile';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Row } from '@/kit/rows/Row';
import { toHref } from '@/shell/toHref';

/** Leads parents to what they have agreed to for their children, in one community or in all. */
export function ConsentRows({ communityId }: { communityId?: string }) {
  const router = useRouter();
  const words = useStrings().batches;
  const given = useQuery(childConsentsQuery()).data?.filter(
    (each) => !communityId || each.communityId === communityId,
  );
  if (!given?.length) return null;
  return (
    <>
      <SectionLabel text={words.consentTitle} />
      <Card kind="list" divided>
        {given.map(({ communityId: id, batch, place }) => (
          <Row
            key={place.placeId}
            wrap
            chevron
            leading={<KitTile icon="shield" tone="gold" />}
            title={place.participantName ?? batch.name}
            meta={place.participantName && batch.name}
            onPress={() => router.push(toHref(`/community/${id}/batches/${batch.id}/consent`))}
          />
        ))}
      </Card>
    </>
  );
}
