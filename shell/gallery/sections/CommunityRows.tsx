/*
 * Shows pieces of the tab pages in two samples, one for the tops of tabs and one for community
 * rows and a banner. Texts come from useSampleWords and communities from the shared samples, while
 * every handler passed is the same function that does nothing. `section` pairs the component with
 * its title for the gallery.
 */
import { Card } from '@/kit/cards/Card';
import type { GallerySection } from '@/kit/gallery/GallerySection';
import { Sample } from '@/kit/gallery/Sample';
import { useSampleWords } from '@/kit/gallery/sampleWords';
import { useTheme } from '@/kit/theme/useTheme';

import { BannerMark } from '../pieces/rows/BannerMark';
import { CommunityLatestRow } from '../../rows/CommunityLatestRow';
import { MetaRuns } from '../../rows/MetaRuns';
import { NoteWords } from '../../rows/NoteWords';
import { SuspendedRow } from '../../rows/SuspendedRow';
import { EmptyNote } from '../../tabPage/EmptyNote';
import { PostsReelsSwitch } from '../../tabPage/PostsReelsSwitch';
import { TopRow } from '../../tabPage/TopRow';
import { WordmarkBar } from '../../tabPage/WordmarkBar';
import { TwoLineBanner } from '../../TwoLineBanner';
import { sampleCommunities, sampleGroups } from '../sampleCommunities';

function Samples() {
  const { c } = useTheme();
  const words = useSampleWords();
  const nothing = () => undefined;
  // Taken by position, so a new order in sampleCommunities changes who appears where: the first
  // gets the row fed by groups, the second the row with its own `meta`, the third the suspended
  // row.
  const [runners, tadka, ledger] = sampleCommunities;
  // With fewer than three communities the whole section stays empty; past this line all three are
  // known to exist. The check comes after the hooks, which have to run in the same order on each
  // render.
  if (!runners || !tadka || !ledger) return null;
  return (
    <>
      <Sample label="Tops of tabs">
        <WordmarkBar right={<PostsReelsSwitch />} />
        <Card kind="list">
          <TopRow icon="shield" title={words.topic} meta={words.meta} count={120} onPress={nothing} />
          <TopRow icon="manage" title={words.title} meta={words.body} onPress={nothing} />
        </Card>
        <EmptyNote title={words.title} body={words.body} action={words.join} onAction={nothing} />
      </Sample>
      <Sample label="Communities">
        <Card kind="list">
          <CommunityLatestRow community={runners} groups={sampleGroups} onPress={nothing} />
          <CommunityLatestRow
            community={tadka}
            meta={<MetaRuns channel={words.topic} channelTone="accent" rest={words.body} />}
            onPress={nothing}
          />
          <SuspendedRow community={ledger} />
        </Card>
        <NoteWords text={`**${words.title}.** ${words.body}`} />
        <TwoLineBanner
          leading={<BannerMark icon="bell" color={c.primaryStrong} tint={c.primarySoft} />}
          title={words.title}
          meta={words.meta}
        />
      </Sample>
    </>
  );
}

export const section: GallerySection = { title: 'Communities', Samples };
