import { useLocale } from '@/core/locale/useLocale';
import type { GallerySection } from '@/kit/gallery/GallerySection';
import { Sample } from '@/kit/gallery/Sample';

import { sampleChats } from '../sampleChats';
import { SampleChat } from '../SampleChat';

function Samples() {
  const posts = sampleChats[useLocale()];
  return (
    <>
      <Sample label="Chat">
        <SampleChat posts={posts} />
      </Sample>
      <Sample label="Channel">
        <SampleChat posts={posts.filter(({ author }) => author.isStaff)} channel />
      </Sample>
    </>
  );
}

export const section: GallerySection = { title: 'Chat', Samples };
