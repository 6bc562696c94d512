/*
 * Shows a link to an event's management page to members of the team, and nothing to others or
 * inside a preview. Callers can place it without checking who is looking.
 */
import { useRouter } from 'expo-router';

import type { Event } from '@/contract/event';
import { useIsTeam } from '@/core/communities/useIsTeam';
import { useStrings } from '@/core/locale/useStrings';
import { Card } from '@/kit/cards/Card';
import { KitTile } from '@/kit/cards/KitTile';
import { usePreviewScope } from '@/kit/contexts';
import { Row } from '@/kit/rows/Row';
import { toHref } from '@/shell/toHref';

/** The team's way from an event to its guests and the door. */
export function ManageRow({ event: { communityId, id } }: { event: Event }) {
  const words = useStrings().eventBooking;
  const router = useRouter();
  const isPreview = usePreviewScope() !== null;
  // useIsTeam is a hook and has to stay on the left of `||`: after `isPreview` it would be skipped
  // in a preview, and the order of hooks could change between renders.
  if (!useIsTeam(communityId) || isPreview) return null;
  return (
    <Card kind="list">
      <Row
        chevron
        leading={<KitTile icon="users" tone="teal" />}
        title={words.manage}
        meta={words.manageLine}
        onPress={() => router.push(toHref(`/community/${communityId}/events/manage/${id}`))}
      />
    </Card>
  );
}
