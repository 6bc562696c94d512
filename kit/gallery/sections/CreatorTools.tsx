/*
 * Puts the pieces of the creator tools side by side: filter chips, money rows, arrows, row marks,
 * status texts, a bare input and trends. The chosen chip is the only state, and it feeds back into
 * the chips alone; nothing below them is filtered by it. Sample words fill the labels, while tones
 * and tool colours are walked as lists so that their variants appear together.
 */
import { useState } from 'react';
import { View } from 'react-native';

import { Card } from '../../cards/Card';
import { PlainMoneyMarksContext } from '../../contexts';
import { CreatorBareInput } from '../pieces/creatorTools/CreatorBareInput';
import { CreatorFilterChips } from '../../creatorTools/CreatorFilterChips';
import { CreatorMoneyRow } from '../../creatorTools/CreatorMoneyRow';
import { CreatorSectionLabel } from '../pieces/creatorTools/CreatorSectionLabel';
import { MoneyArrow } from '../../creatorTools/MoneyArrow';
import { RowMark } from '../../creatorTools/RowMark';
import { StatusText } from '../pieces/creatorTools/StatusText';
import { TOOL } from '../../creatorTools/toolColours';
import { Trend } from '../pieces/creatorTools/Trend';
import { Text } from '../../text/Text';
import type { GallerySection } from '../GallerySection';
import { useSampleWords } from '../sampleWords';

/**
 * The const assertion keeps 'row' and 'wrap' as literal types; widened to string they would no
 * longer fit a View style.
 */
const line = { flexDirection: 'row', flexWrap: 'wrap', gap: 12, alignItems: 'center' } as const;
const tones = ['accent', 'mint', 'gold', 'red', 'muted'] as const;
const nothing = () => undefined;

function Samples() {
  const { topic, name, join, title, follow, meta, amount, hint } = useSampleWords();
  // Matches the key of the first option, since keys are made from the index as strings.
  const [shown, setShown] = useState('0');
  // Keys come from the position and not from the label, so two equal sample words would still be
  // two separate chips. Counts run 0, 3, 6, 9 and 12, which includes a chip with a count of zero.
  const options = [topic, follow, name, join, title].map((label, at) => ({
    key: String(at),
    label,
    count: at * 3,
  }));
  // The incoming arrow is drawn both outside and inside the provider, so the plain form can be
  // compared with the usual one; the context reaches only the two arrows it wraps. The tool colour
  // keyed 'red' gets a mark of 44 and the others 36. The second trend is flat: its highest and
  // lowest values are equal, which leaves no range to scale by.
  return (
    <>
      <CreatorFilterChips options={options} value={shown} onChange={setShown} />
      <View style={{ gap: 10 }}>
        <CreatorSectionLabel right={amount}>{title}</CreatorSectionLabel>
        <Card kind="list">
          <CreatorMoneyRow
            dir="in"
            title={title}
            sub={meta}
            onPress={nothing}
            right={<Text weight="bold">{`+ ${amount}`}</Text>}
            rightSub={<StatusText label={topic} tone="gold" />}
          />
          <CreatorMoneyRow dir="out" title={name} right={<Text weight="bold">{`− ${amount}`}</Text>} />
        </Card>
      </View>
      <Card>
        <View style={line}>
          <MoneyArrow dir="in" />
          <MoneyArrow size={44} />
          <PlainMoneyMarksContext.Provider value>
            <MoneyArrow dir="in" />
            <MoneyArrow dir="out" />
          </PlainMoneyMarksContext.Provider>
          {Object.entries(TOOL).map(([key, colour]) => (
            <RowMark key={key} icon="bell" color={colour} size={key === 'red' ? 44 : 36} />
          ))}
        </View>
        <View style={line}>
          {tones.map((tone) => (
            <StatusText key={tone} label={topic} tone={tone} />
          ))}
        </View>
        <CreatorBareInput placeholder={hint} aria-label={name} />
        <Trend values={[4, 9, 7, 12, 18, 16, 24]} />
        <Trend values={[5, 5, 5]} height={40} />
      </Card>
    </>
  );
}

export const section: GallerySection = { title: 'CreatorTools', Samples };
