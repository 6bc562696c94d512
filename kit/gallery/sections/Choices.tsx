/*
 * Shows the controls for choosing: chips, tabs, options, time slots, a stepper, toggles and topic
 * tiles. They are live, with their values held in `Samples`, and several samples share one value
 * on purpose of display, so a choice in one shows up in another. Fixed samples beside them show
 * looks such as locked and disabled.
 */
import { useState } from 'react';
import { View } from 'react-native';

import { Card } from '../../cards/Card';
import { Chip } from '../../choices/Chip';
import { ChipRow } from '../../choices/ChipRow';
import { ChooseOne } from '../../choices/ChooseOne';
import { Option } from '../../choices/Option';
import { Slots } from '../../choices/Slots';
import { Stepper } from '../../choices/Stepper';
import { Text } from '../../text/Text';
import { TOPIC_ORDER, TopicTiles } from '../../choices/TopicTiles';
import { Toggle } from '../../choices/Toggle';
import { ToolChips } from '../../choices/ToolChips';
import { WordTabs } from '../../choices/WordTabs';
import type { GallerySection } from '../GallerySection';
import { Sample } from '../Sample';
import { useSampleWords } from '../sampleWords';

/**
 * Each string is both the key and the label of a slot, so none may repeat.
 */
const times = ['7:00', '7:30', '8:00', '8:30', '9:00', '9:30', '10:00'];

function Samples() {
  const words = useSampleWords();
  // The labels double as React keys and tool keys, so these five words must differ from each other
  // in each language.
  const labels = [words.topic, words.follow, words.title, words.name, words.hint];
  // An index into `labels`, shared by the filter chips, the first tool chips and the first two
  // options. Picking the fourth chip sets 3, which leaves both options off, as they answer only to
  // 0 and 1.
  const [picked, setPicked] = useState(0);
  // A string, because the tab keys are made with `String(at)`.
  const [tab, setTab] = useState('0');
  // Shared by both slot lists. The second holds only the first three times, so choosing 9:00 in
  // the first leaves nothing chosen there.
  const [time, setTime] = useState('7:30');
  const [seats, setSeats] = useState(1);
  // Drives two toggles that are always opposite: the second shows `!on` and inverts the new value
  // again before storing it.
  const [on, setOn] = useState(true);
  // Typed as `string[]` so that any kind can be added. A tap on a picked kind filters it out, and
  // a tap on another appends it to a new array.
  const [topics, setTopics] = useState<string[]>(['exam_prep']);
  // Built once and placed twice, in a plain row and in a wrapping one on a card, so both always
  // show the same choice. Only the second chip carries a count.
  const chips = labels.map((label, at) => (
    <Chip
      key={label}
      variant="filter"
      label={label}
      count={at === 1 ? 24 : undefined}
      selected={at === picked}
      onPress={() => setPicked(at)}
    />
  ));
  // The first tool has no tick and the third has a count, so the row mixes these looks.
  const tools = labels.map((label, at) => ({
    key: label,
    label,
    tick: at > 0,
    count: at === 2 ? 12 : undefined,
  }));
  // `tools[picked]!` holds because `picked` is only ever set to a position within `labels`, and
  // `tools` has one entry for each label. The scrolling tool chips ignore `picked` and show all
  // but one as on, to display several chosen at once.
  return (
    <>
      <Sample label="Chips">
        <ChipRow>{chips}</ChipRow>
        <Card>
          <ChipRow wrap>
            {chips}
            <Chip label={words.topic} size="pick" tick selected />
            <Chip label={words.topic} locked />
            <Chip label={words.topic} disabled />
          </ChipRow>
        </Card>
      </Sample>
      <Sample label="Tool chips">
        <ToolChips
          options={tools}
          isOn={(key) => key === tools[picked]!.key}
          onPick={(key) => setPicked(labels.indexOf(key))}
        />
        <Card>
          <ToolChips scroll options={tools} isOn={(key) => key !== words.name} onPick={() => undefined} />
        </Card>
      </Sample>
      <WordTabs
        tabs={labels.slice(0, 2).map((label, at) => ({ key: String(at), label }))}
        value={tab}
        onChange={setTab}
      />
      <Sample label="Options">
        <ChooseOne>
          {[0, 1].map((at) => (
            <Option
              key={at}
              title={words.title}
              meta={words.meta}
              on={picked === at}
              onPress={() => setPicked(at)}
              right={(chosen) => <Text style={chosen && { color: '#FFFFFF' }}>{words.amount}</Text>}
            />
          ))}
          <Option title={words.long} meta={words.reason} on={false} />
        </ChooseOne>
        <ChooseOne big>
          <Option title={words.title} meta={words.body} on onPress={() => undefined} />
        </ChooseOne>
      </Sample>
      <Sample label="Slots">
        <Slots
          slots={times.map((key, at) => ({ key, label: key, off: at === 2 }))}
          value={time}
          onChange={setTime}
        />
        <Slots
          tall
          cols={3}
          slots={times.slice(0, 3).map((key) => ({ key, label: key, small: words.amount }))}
          value={time}
          onChange={setTime}
        />
      </Sample>
      <View style={{ flexDirection: 'row', gap: 24, alignItems: 'center' }}>
        <Stepper value={seats} onChange={setSeats} min={1} max={4} label={words.topic} />
        <Toggle value={on} onValueChange={setOn} accessibilityLabel={words.topic} />
        <Toggle value={!on} onValueChange={(next) => setOn(!next)} accessibilityLabel={words.topic} />
        <Toggle value disabled accessibilityLabel={words.topic} />
      </View>
      <Sample label="Topics">
        <TopicTiles
          kinds={TOPIC_ORDER.slice(0, 8)}
          picked={topics}
          onToggle={(kind) =>
            setTopics(topics.includes(kind) ? topics.filter((one) => one !== kind) : [...topics, kind])
          }
        />
      </Sample>
    </>
  );
}

export const section: GallerySection = { title: 'Choices', Samples };
