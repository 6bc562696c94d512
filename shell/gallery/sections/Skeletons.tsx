import { View } from 'react-native';

import type { GallerySection } from '@/kit/gallery/GallerySection';
import { Sample } from '@/kit/gallery/Sample';
import { useSampleWords } from '@/kit/gallery/sampleWords';

import { ChatsSkeleton } from '../pieces/skeletons/ChatsSkeleton';
import { ManageSkeleton } from '../../skeletons/ManageSkeleton';
import { MeSkeleton } from '../pieces/skeletons/MeSkeleton';
import { PageSkeleton } from '../../skeletons/PageSkeleton';
import { ReelsSkeleton } from '../../skeletons/ReelsSkeleton';
import { SubPageSkeleton } from '../../skeletons/SubPageSkeleton';
import { ThreadSkeleton } from '../../skeletons/ThreadSkeleton';

function Samples() {
  const words = useSampleWords();
  const host = { name: words.name, photo: null };
  const seed = { title: words.title, image: null, line: words.meta, host };
  const pages = {
    'Sub-page': <SubPageSkeleton />,
    Page: <PageSkeleton />,
    'Event page': <PageSkeleton seed={seed} />,
    Chats: <ChatsSkeleton />,
    Thread: <ThreadSkeleton />,
    Me: <MeSkeleton />,
    Manage: <ManageSkeleton />,
    Reels: <ReelsSkeleton />,
  };
  return (
    <View style={{ flexDirection: 'row', flexWrap: 'wrap', gap: 20 }}>
      {Object.entries(pages).map(([label, page]) => (
        <Sample key={label} label={label}>
          <View style={{ width: 358, height: 560, borderRadius: 24, overflow: 'hidden' }}>{page}</View>
        </Sample>
      ))}
    </View>
  );
}

export const section: GallerySection = { title: 'Loading pages', Samples };
