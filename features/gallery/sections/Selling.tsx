/*
 * Shows what a creator meets around selling: the unlisted note, suspension notices, the drafts and
 * the screen before verification. The notices and drafts are tied to real communities by id, while
 * the last screen is filled with sample words and fixed counts. Its tab and chip are held in local
 * state so that they respond to presses.
 */
import { useState } from 'react';

import { useMyCommunities } from '@/core/communities/useMyCommunities';
import { CreatorDraftsBuy } from '@/features/selling/CreatorDraftsBuy';
import { ManageSell54 } from '@/features/selling/ManageSell54';
import { useVerifyFirstAlert } from '@/features/selling/sellGate';
import { UnlistedNote } from '@/features/studio/UnlistedNote';
import type { GallerySection } from '@/kit/gallery/GallerySection';
import { Sample } from '@/kit/gallery/Sample';
import { useSampleWords } from '@/kit/gallery/sampleWords';
import { SuspendedNotice } from '@/shell/communities/SuspendedNotice';

function Samples() {
  const { title, amount, meta, topic } = useSampleWords();
  const { all } = useMyCommunities();
  // Takes the first community where the role is creator. Someone who runs none sees no drafts
  // sample, and someone who runs two sees just the first.
  const own = all.find(({ role }) => role === 'creator');
  const verifyFirst = useVerifyFirstAlert();
  // The tab is kept as a string key and the chip as a number, and the two change separately. The
  // rows are fixed, so switching either leaves the same row in place.
  const [tab, setTab] = useState('1');
  const [chip, setChip] = useState(0);
  return (
    <>
      <UnlistedNote unlisted={{ reason: topic }} />
      {all.map(({ id }) => (
        <SuspendedNotice key={id} communityId={id} />
      ))}
      {own ? (
        <Sample label={own.name}>
          <CreatorDraftsBuy communityId={own.id} />
        </Sample>
      ) : null}
      <Sample label="Before being verified">
        <ManageSell54
          title={title}
          members={meta}
          tab={tab}
          onTab={setTab}
          chip={chip}
          chipCounts={[1, 0, 1]}
          onChip={setChip}
          rows={[{ text: topic, meta: amount, lead: { k: 'tile', icon: 'file', tone: 'orange' } }]}
          drafts={1}
          minutes={5}
          onVerify={() => verifyFirst(true)}
        />
      </Sample>
    </>
  );
}

export const section: GallerySection = { title: 'Selling gate', Samples };
