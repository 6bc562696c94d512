/*
 * Shows the building blocks of the creator's studio: the page top, the community switch, the day's
 * card, the list of things that wait, and the tools. Texts come from the sample words and figures
 * are fixed, so no community is needed. Most presses raise a toast to prove that they arrive,
 * while the tools move a shared selection instead.
 */
import { useState } from 'react';
import { View } from 'react-native';

import { TopButton } from '@/kit/buttons/TopButton';
import { Card } from '@/kit/cards/Card';
import { TodayCard } from '@/kit/creatorTools/TodayCard';
import { showToast } from '@/kit/dialogs/showToast';
import type { GallerySection } from '@/kit/gallery/GallerySection';
import { Sample } from '@/kit/gallery/Sample';
import { useSampleWords } from '@/kit/gallery/sampleWords';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Text } from '@/kit/text/Text';
import { HeadNote } from '@/features/studio/home/HeadNote';
import { ManageSwitchCard } from '@/features/studio/home/ManageSwitchCard';
import { ManageTop } from '../pieces/studio/ManageTop';
import { NeedsCard } from '@/features/studio/home/NeedsCard';
import { ToolRow, ToolRowNote } from '@/features/studio/home/ToolRow';
import { ToolTile } from '../pieces/studio/ToolTile';

/**
 * Gives a visible answer to a press, so a piece that fails to pass its handler on is noticed at
 * once.
 */
const press = () => showToast('OK');

/**
 * The needs card is drawn twice on purpose: once with a top item and three rows, and once with an
 * empty list, which brings up the text given as empty. The count of 120 on the urgent tile, beside
 * 3 and a tile with no count, shows how the tile copes with widths.
 */
function Samples() {
  const words = useSampleWords();
  // One key is shared by the tool rows and the tool tiles, so picking in one group also moves the
  // mark in the other.
  const [picked, setPicked] = useState('a');
  // Holds what the waiting rows have in common. It is spread first in each row, which then adds
  // its own key, count, title and icon.
  const need = { meta: words.meta, verb: words.follow, go: press };
  // Builds the selection props for one key. At first 'a' is picked, so the first row and the first
  // tile are both marked. Pressing the third tile stores 'c', which no row uses, and so both rows
  // lose their mark.
  const pick = (key: string) => ({ sel: key === picked, onPress: () => setPicked(key) });
  return (
    <>
      <Sample label="Top of a studio page">
        <ManageTop
          title={words.title}
          accent={words.topic}
          purpose={words.body}
          onBack={press}
          backLabel={words.topic}
          right={<TopButton kitIcon="search" label={words.topic} onPress={press} />}
        />
      </Sample>
      <Sample label="The community, and its day">
        <ManageSwitchCard name={words.title} meta={words.meta} onPress={press} />
        <TodayCard
          label={words.topic}
          onPress={press}
          line={words.body}
          stats={[
            { value: '₹1,24,500', label: words.topic, tone: 'green' },
            { value: '+12', label: words.topic },
            { value: '3', label: words.topic, tone: 'red' },
          ]}
        />
      </Sample>
      <Sample label="What waits">
        <SectionLabel first tight text={words.topic} trailing={<HeadNote text={words.reason} />} />
        <NeedsCard
          top={{ title: words.join, icon: 'plus', go: press, why: words.reason }}
          rows={[
            { ...need, key: 'order', n: 2, title: words.title, icon: 'box' },
            { ...need, key: 'people', n: 3, title: words.topic, icon: 'users' },
            { ...need, key: 'held', n: 1, title: words.topic, icon: 'shield' },
          ]}
        />
        <NeedsCard rows={[]} empty={<Text tone="meta">{words.reason}</Text>} />
      </Sample>
      <Sample label="Tools">
        <Card kind="list">
          <ToolRow first icon="bag" title={words.topic} meta={words.meta} count={3} {...pick('a')} />
          <ToolRow
            icon="crown"
            title={words.title}
            meta={words.meta}
            right={<ToolRowNote text={words.amount} />}
            {...pick('b')}
          />
        </Card>
        <View style={{ flexDirection: 'row', gap: 12 }}>
          <ToolTile urgent icon="box" title={words.topic} count={120} {...pick('a')} />
          <ToolTile icon="users" title={words.follow} count={3} {...pick('b')} />
          <ToolTile icon="chart" title={words.name} {...pick('c')} />
        </View>
      </Sample>
    </>
  );
}

export const section: GallerySection = { title: 'Studio', Samples };
