/*
 * Shows the button in its variants, mini tones and states. The same list of variants is drawn on
 * the page and again on a card, so each look can be compared against both backgrounds.
 */
import { View } from 'react-native';

import { Button } from '../../buttons/Button';
import type { ButtonVariant, MiniTone } from '../../buttons/buttonLooks';
import { Card } from '../../cards/Card';
import type { GallerySection } from '../GallerySection';
import { Sample } from '../Sample';
import { useSampleWords } from '../sampleWords';

/**
 * The compiler rejects an unknown name here but doesn't notice a missing one, so a new variant
 * must be added by hand. `mini` is absent because it has its own sample, once per tone. Values
 * also serve as React keys and must not repeat.
 */
const variants: ButtonVariant[] = ['primary', 'secondary', 'quiet', 'ghost', 'danger'];
const tones: MiniTone[] = ['p', 'soft', 'w', 'd', 'n'];
/**
 * `as const` keeps `row` and `wrap` as literals, which a style needs; plain strings would not
 * type-check.
 */
const wrap = { flexDirection: 'row', flexWrap: 'wrap', gap: 8, alignItems: 'center' } as const;

/**
 * The states put `disabled` with a hint next to `whyNot` with the same reason, to compare the two.
 * The box of 190 forces the long title into a narrow button.
 */
function Samples() {
  const words = useSampleWords();
  return (
    <>
      <Sample label="On the page">
        {variants.map((variant) => (
          <Button key={variant} title={`${words.join} · ${variant}`} variant={variant} />
        ))}
      </Sample>
      <Card>
        <Sample label="On a card">
          {variants.map((variant) => (
            <Button key={variant} title={words.join} variant={variant} kitIcon="plus" />
          ))}
        </Sample>
        <Sample label="Mini">
          <View style={wrap}>
            {tones.map((tone) => (
              <Button key={tone} title={words.follow} variant="mini" miniTone={tone} />
            ))}
            <Button title={words.follow} variant="mini" accent kitIcon="check" />
          </View>
        </Sample>
      </Card>
      <Sample label="States">
        <Button title={words.join} loading />
        <Button title={words.join} disabled hint={words.reason} />
        <Button title={words.join} variant="secondary" disabled />
        <Button title={words.join} whyNot={words.reason} kitIcon="lock" />
        <Button title={words.join} kitIcon="chev" iconAfter tall />
        <View style={wrap}>
          <Button title={words.join} small full={false} />
          <Button title={words.join} small full={false} variant="secondary" />
        </View>
        <View style={{ width: 190 }}>
          <Button title={words.long} />
        </View>
      </Sample>
    </>
  );
}

export const section: GallerySection = { title: 'Button', Samples };
