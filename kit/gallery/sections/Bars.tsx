/*
 * Shows top bars and action bars, with cards, fields and labels between them as they might stand
 * on a page. `Samples` takes most of its text from the sample words, so the section can be looked
 * at in either language. Only the date and time fields hold state; the other handlers passed here
 * do nothing.
 */
import { useState } from 'react';
import { View } from 'react-native';

import { ActionBar } from '../../buttons/ActionBar';
import { Banner } from '../../cards/Banner';
import { Blocks } from '../../page/Blocks';
import { Button } from '../../buttons/Button';
import { ButtonRow } from '../../buttons/ButtonRow';
import { Card } from '../../cards/Card';
import { DateTimeField } from '../../fields/DateTimeField';
import { Kicker } from '../../page/Kicker';
import { MoneyCard } from '../../cards/MoneyCard';
import { MoreButton } from '../../buttons/MoreButton';
import { Purpose } from '../../page/Purpose';
import { SearchField } from '../../fields/SearchField';
import { SectionLabel } from '../../page/SectionLabel';
import { StatCard } from '../../cards/StatCard';
import { StatTiles } from '../../cards/StatTiles';
import { SubTop } from '../../top/SubTop';
import { TabTop } from '../../top/TabTop';
import { Tag } from '../../marks/Tag';
import { Text } from '../../text/Text';
import { paneHeaderOptions } from '../pieces/top/paneHeaderOptions';
import { TopOver } from '../pieces/top/TopOver';
import { TopButton } from '../../buttons/TopButton';
import { TotalRow } from '../../rows/TotalRow';
import type { GallerySection } from '../GallerySection';
import { Sample } from '../Sample';
import { useSampleWords } from '../sampleWords';

/**
 * Top bars come first, then the page blocks, then two action bars in boxes of fixed height, 240
 * and 140, so that each has its own bounded space in the middle of the gallery.
 */
function Samples() {
  const words = useSampleWords();
  // The two fields are controlled: each shows the value it is given, so a choice has to be stored
  // here to appear.
  const [day, setDay] = useState('');
  const [time, setTime] = useState('07:30');
  // Stands in wherever a part takes a handler but the sample has nothing to do.
  const nothing = () => undefined;
  // Feeds both the tiles and the stat card. The tiles take the tones as they are; for the card,
  // `one.tone && 'mint'` turns green and red into mint and leaves the first entry without a tone.
  const stats = [
    { label: words.topic, value: 24 },
    { label: words.follow, value: words.amount, tone: 'green' },
    { label: words.name, value: 3, tone: 'red' },
  ];
  // `as const` keeps each icon name as a literal; otherwise it would widen to `string` and no
  // longer fit a typed icon name. The second entry shows the `danger` look.
  const menu = [
    { key: 'a', label: words.follow, icon: 'plus' as const, onPress: nothing },
    { key: 'b', label: words.long, icon: 'trash' as const, danger: true, onPress: nothing },
  ];
  // The back bars turn off `topInset` because they stand mid-page here, not at the top of a
  // screen. `headerTitle()` is called directly since no navigator is there to do it, so of the
  // pane options only the title with its line is drawn.
  return (
    <>
      <Sample label="Top bars">
        <TabTop
          title={words.topic}
          right={<TopButton kitIcon="bell" label="Bell" badge={7} onPress={nothing} />}
        />
        <SubTop
          title={words.title}
          subtitle={`· ${words.meta}`}
          onBack={nothing}
          topInset={false}
          tag={<Tag label={words.follow} tone="mint" />}
          right={<MoreButton items={menu} />}
        />
        <SubTop title={words.long} onBack={nothing} topInset={false} line={false} />
        <TopOver text={words.meta} />
        {paneHeaderOptions({ title: words.title, subtitle: words.meta }).headerTitle()}
      </Sample>
      <Blocks>
        <Purpose text={words.body} />
        <SectionLabel text={words.topic} count={3} action={words.follow} onAction={nothing} />
        <Card>
          <Kicker text={words.meta} icon="cal" />
          <Text variant="heading">{words.title}</Text>
          <TotalRow label={words.topic} amount={words.amount} />
        </Card>
        <Card>
          <SearchField placeholder={words.topic} />
          <ButtonRow>
            <Button title={words.follow} variant="secondary" />
            <Button title={words.long} />
          </ButtonRow>
          <ButtonRow>
            <Button title={words.follow} variant="secondary" />
            <Button title={words.topic} />
          </ButtonRow>
        </Card>
        <SectionLabel text={words.title} sub={words.hint} meta={words.meta} />
        <StatTiles stats={stats} />
        <StatCard stats={stats.map((one) => ({ ...one, tone: one.tone && 'mint' }))} />
        <MoneyCard kicker={words.topic} amount={words.amount}>
          <Text style={{ color: '#FFFFFF' }}>{words.meta}</Text>
        </MoneyCard>
        <Banner text={words.hint} />
        <Banner text={words.hint} tone="green" icon="check" />
        <SearchField placeholder={words.topic} />
        <Card>
          <DateTimeField label="Deal ends" value={day} onChange={setDay} />
          <DateTimeField label={words.name} value={time} onChange={setTime} mode="time" bare />
        </Card>
      </Blocks>
      <View style={{ height: 240 }}>
        <ActionBar sum={words.meta} amount={words.amount}>
          <ButtonRow>
            <Button title={words.follow} variant="secondary" />
            <Button title={words.topic} />
          </ButtonRow>
        </ActionBar>
      </View>
      <View style={{ height: 140 }}>
        <ActionBar price={{ amount: words.amount, line: words.topic }}>
          <Button title={words.join} />
        </ActionBar>
      </View>
    </>
  );
}

/**
 * Each section module exports its object under this same name, so the title is what tells them
 * apart.
 */
export const section: GallerySection = { title: 'Bars', Samples };
