/*
 * Shows the card that picks the groups included with a product, in two states for each community
 * the person runs as creator: a product not yet saved, and one fixed course. A button above shares
 * a link to that same course, and people without the creator role get a hint instead of cards.
 */
import { useState } from 'react';

import type { IncludedGroupPick } from '@/contract/includedGroups';
import { useMyCommunities } from '@/core/communities/useMyCommunities';
import { WEB_URL } from '@/core/api/webUrl';
import { Button } from '@/kit/buttons/Button';
import type { GallerySection } from '@/kit/gallery/GallerySection';
import { Sample } from '@/kit/gallery/Sample';
import { useSampleWords } from '@/kit/gallery/sampleWords';
import { Text } from '@/kit/text/Text';
import { shareOrCopy } from '@/media/sharing/shareOrCopy';

import { IncludedGroupsCard } from '../../selling/IncludedGroupsCard';

/** A course of the local platform that three people have bought. */
const SOLD = '36d40dd4-bfa7-5d64-a5da-fb872550167a';

/**
 * With no product id there is nothing to save the picks to, so they are held here and passed back
 * in. Each community gets its own instance, which keeps their picks apart.
 */
function NewProduct({ communityId }: { communityId: string }) {
  const [picks, setPicks] = useState<IncludedGroupPick[]>([]);
  return (
    <IncludedGroupsCard communityId={communityId} productId={null} pending={picks} onPending={setPicks} />
  );
}

function Samples() {
  const { title, join } = useSampleWords();
  const { all } = useMyCommunities();
  // The promise is dropped on purpose with void, since the press handler has no use for its
  // result.
  const share = () =>
    void shareOrCopy({ message: title, url: `${WEB_URL}/riverside/course/${SOLD}`, title: join });
  const run = all.filter(({ role }) => role === 'creator');
  return (
    <>
      <Button title={join} kitIcon="shareArrow" full={false} onPress={share} />
      {run.length === 0 ? <Text tone="muted">Sign in as a creator to see these.</Text> : null}
      {run.map(({ id, name }) => (
        <Sample key={id} label={name}>
          <NewProduct communityId={id} />
          <IncludedGroupsCard communityId={id} productId={SOLD} />
        </Sample>
      ))}
    </>
  );
}

export const section: GallerySection = { title: 'Included groups', Samples };
