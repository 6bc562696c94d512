/*
 * Draws the larger covers and choices with sample words: community cards, place glyphs, selectable
 * tiles, a pick row and an uploading overlay. Only the pick row keeps state here; the other
 * presses go to a handler that does nothing, so tapping them changes nothing in this section. The
 * words come from one hook, which keeps the same title and meta in several pieces at once.
 */
import { useState } from 'react';
import { View } from 'react-native';

import { Button } from '../../buttons/Button';
import { Card } from '../../cards/Card';
import { CommunityHeroCard } from '../../cards/CommunityHeroCard';
import { GradientFill } from '../../pictures/GradientFill';
import type { IconName } from '../../icons/glyphNames';
import { PickRow } from '../../rows/PickRow';
import { PlaceGlyph } from '../pieces/icons/PlaceGlyph';
import { SelectTile } from '../../choices/SelectTile';
import { UploadingOverlay } from '../../dialogs/UploadingOverlay';
import type { GallerySection } from '../GallerySection';
import { Sample } from '../Sample';
import { useSampleWords } from '../sampleWords';

/**
 * Stands in wherever a piece needs a press handler but the section has nothing to do.
 */
const nothing = () => undefined;
/**
 * The names double as React keys, so a place may be listed only once.
 */
const places: IconName[] = [
  'home',
  'inbox',
  'grid',
  'video',
  'sliders',
  'user',
  'book-open',
  'shopping-bag',
  'bell',
];

function Samples() {
  const { title, meta, topic, follow, amount, name } = useSampleWords();
  // Has to start as one of the option keys below, or the row would open with a value that matches
  // no option.
  const [picked, setPicked] = useState('a');
  // One option has a subtitle and the other has none, so both shapes can be seen in the same list.
  const options = [
    { key: 'a', label: topic, subtitle: meta },
    { key: 'b', label: follow },
  ];
  // Places alternate by index: 0, 2, 4, 6 and 8 are on, the four between them off. The two tiles
  // are fixed as one selected and one not. In the last box the overlay follows the gradient so
  // that it paints over it, and overflow hidden cuts both to the rounded corners.
  return (
    <>
      <CommunityHeroCard
        community={{ name: title, niche: 'wellness', theme: 'teal' }}
        meta={meta}
        isVerified
        plan="Pro"
        chip={topic}
        creator={{ name: 'Asha Rao', tag: follow }}
        action={<Button variant="mini" miniTone="soft" title={follow} full={false} onPress={nothing} />}
        onPress={nothing}
      />
      <CommunityHeroCard compact community={{ name: title, theme: 'mocha' }} meta={meta} onPress={nothing} />
      <Sample label="Places">
        <View style={{ flexDirection: 'row', flexWrap: 'wrap', gap: 16 }}>
          {places.map((place, at) => (
            <PlaceGlyph key={place} name={place} on={at % 2 === 0} />
          ))}
        </View>
      </Sample>
      <View role="radiogroup" style={{ gap: 8 }}>
        <SelectTile selected title={title} subtitle={meta} trailing={amount} onPress={nothing} />
        <SelectTile selected={false} icon="video" title={topic} onPress={nothing} />
      </View>
      <Card>
        <PickRow label={name} value={picked} options={options} onPick={setPicked} />
      </Card>
      <View style={{ height: 120, borderRadius: 24, overflow: 'hidden' }}>
        <GradientFill />
        <UploadingOverlay />
      </View>
    </>
  );
}

export const section: GallerySection = { title: 'Covers', Samples };
