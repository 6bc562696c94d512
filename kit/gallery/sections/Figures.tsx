/*
 * Draws the figures of the kit: progress bars and rings, dates and countdowns, tags, stat columns
 * and sparklines. One share, changed by a button, moves the whole set of bars; the rings, stats
 * and curves use fixed numbers. Several pieces are repeated with other sizes, options or missing
 * input, so that their edge cases stand next to the ordinary ones.
 */
import { useState } from 'react';
import { View } from 'react-native';

import { Button } from '../../buttons/Button';
import { Card } from '../../cards/Card';
import { CalendarDate } from '../../figures/CalendarDate';
import { Countdown } from '../../figures/Countdown';
import { DayRing } from '../../figures/DayRing';
import { KindTag, TAG_KINDS } from '../../figures/KindTag';
import { type BarTone, ProgressBar } from '../../figures/ProgressBar';
import { RingProgress } from '../../figures/RingProgress';
import { SegmentedProgress } from '../../figures/SegmentedProgress';
import { Sparkline } from '../../figures/Sparkline';
import { StatColumns } from '../../figures/StatColumns';
import { KitIcon } from '../../icons/KitIcon';
import type { GallerySection } from '../GallerySection';
import { Sample } from '../Sample';
import { useSampleWords } from '../sampleWords';

const line = { flexDirection: 'row', flexWrap: 'wrap', gap: 12, alignItems: 'center' } as const;
const tones: BarTone[] = ['accent', 'gold', 'mint', 'red', 'scarce'];
/**
 * Six sizes, drawn at at / 5: 0, 0.2 and so on up to 1, labelled 0% to 100%. A seventh size would
 * go past a full ring, to 1.2 and 120%, unless the divisor and the label step change too.
 */
const rings = [52, 56, 64, 80, 84, 88] as const;
const series = [12, 14, 13, 18, 22, 21, 27, 34, 33, 41];

function Samples() {
  const { topic, name, join, title, follow, meta } = useSampleWords();
  // The button adds 0.2 and wraps at 1.2, so the share goes 0.75, 0.95, 1.15 and then about 0.15.
  // Each bar gets 0.1 less than the one before it, so the five together also pass values above 1
  // and below 0: at 0.15 the last bar receives -0.25.
  const [taken, setTaken] = useState(0.75);
  // The target lies 101,100 seconds ahead, which is 1 day, 4 hours and 5 minutes. It is worked out
  // once, in the state initialiser; computed in the body it would move forward on each render, and
  // the countdown would jump back whenever the button is pressed.
  const [later] = useState(() => new Date(Date.now() + 101_100_000).toISOString());
  // Values may be ready-made text or plain numbers, and the tone and the trailing icon are
  // optional. The same three stats go through four layouts, so any difference seen comes from the
  // layout alone.
  const stats = [
    { label: topic, value: '1,240', tone: 'mint' },
    { label: name, value: 38, after: <KitIcon name="chart" size="s" /> },
    { label: follow, value: '4.8', tone: 'gold' },
  ];
  // The dates carry their own offset: 06:00 at +05:30 is 00:30 UTC, so on a device west of UTC the
  // same instant still falls on the day before. CalendarDate is also given a word with a number,
  // and nothing at all. The last countdown points at a moment long past, and the last curve is
  // flat.
  return (
    <>
      <Card>
        {tones.map((tone, at) => (
          <ProgressBar key={tone} value={taken - at * 0.1} tone={tone} accessibilityLabel={topic} />
        ))}
        <Button variant="mini" title={join} full={false} onPress={() => setTaken((taken + 0.2) % 1.2)} />
        <SegmentedProgress steps={5} current={3} label={title} />
        <SegmentedProgress steps={16} current={9} />
        <SegmentedProgress steps={3} current={2} names={[topic, name, follow]} />
      </Card>
      <Card>
        <View style={line}>
          {rings.map((size, at) => (
            <RingProgress
              key={size}
              size={size}
              value={at / 5}
              label={`${at * 20}%`}
              accessibilityLabel={topic}
            />
          ))}
          <DayRing day={9} days={21} />
          <DayRing day={9} days={21} size={84} />
        </View>
      </Card>
      <Card>
        <View style={line}>
          <CalendarDate iso="2027-03-01T06:00:00+05:30" />
          <CalendarDate iso="2027-09-28T06:00:00+05:30" urgent />
          <CalendarDate word="wk" num={4} />
          <CalendarDate />
          <Countdown to={later} />
          <Countdown to={later} units={['h', 'm', 's']} tone="red" />
          <Countdown to="2020-01-01" />
        </View>
        <View style={[line, { gap: 8 }]}>
          {TAG_KINDS.map((kind) => (
            <KindTag key={kind} kind={kind} label={topic} />
          ))}
        </View>
      </Card>
      <Card>
        <StatColumns stats={stats} />
        <StatColumns stats={stats} divided />
        <StatColumns stats={stats} compact />
        <StatColumns stats={stats} centred divided />
      </Card>
      <Sample label="Curves">
        <Card>
          <Sparkline points={series} />
          <Sparkline points={series} plain height={40} />
          <Sparkline points={[3, 3, 3]} height={40} />
        </Card>
        <KindTag kind="live" label={meta} />
      </Sample>
    </>
  );
}

export const section: GallerySection = { title: 'Figures', Samples };
