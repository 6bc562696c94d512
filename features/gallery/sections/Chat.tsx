import { useLocale } from '@/core/locale/useLocale';
import type { GallerySection } from '@/kit/gallery/GallerySection';
import { Sample } from '@/kit/gallery/Sample';

import { sampleChats } from '../sampleChats';
import { SampleChat } from '../SampleChat';

function Samples() {
  const locale = useLocale();
  const posts = sampleChats[locale];
  return (
    <>
      <Sample label="Chat">
        <SampleChat key={locale} posts={posts} />
      </Sample>
      <Sample label="Channel">
        <SampleChat key={locale} posts={posts.filter(({ author }) => author.isStaff)} channel />
      </Sample>
    </>
  );
}

export const section: GallerySection = { title: 'Chat', Samples };
