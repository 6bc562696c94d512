/*
 * Shows controls that need live state: tabs in three looks, a pair of tick rows, a link field, and
 * a button that replays two motions. The state lives in Samples and is passed down with its
 * setters, so controls that share a value move together. Picking a tab in one strip moves the
 * other two, and the button both remounts a list and starts the icon's pop.
 */
import { useState } from 'react';
import { Animated, View } from 'react-native';

import { Arrive } from '../../motion/Arrive';
import { Button } from '../../buttons/Button';
import { Card } from '../../cards/Card';
import { KitIcon } from '../../icons/KitIcon';
import { LinkInput } from '../../fields/LinkInput';
import { PaneTabs } from '../../choices/PaneTabs';
import { Row } from '../../rows/Row';
import { TickRow } from '../../rows/TickRow';
import { usePop } from '../../motion/usePop';
import type { GallerySection } from '../GallerySection';
import { Sample } from '../Sample';
import { useSampleWords } from '../sampleWords';

function Samples() {
  const { topic, follow, name, title, meta, join } = useSampleWords();
  // Holds a tab key, not an index, so it has to match one of the keys in tabs; 'b' starts on the
  // middle one.
  const [active, setActive] = useState('b');
  // Drives two rows in opposite states. With true, the first is ticked and the second is not; when
  // the second reports true, the setter stores false and the first loses its tick.
  const [ticked, setTicked] = useState(true);
  const [link, setLink] = useState('shop');
  // Used as the key of the list card. Going from 0 to 1 makes React discard the old card and mount
  // a new one, so the Arrive rows mount afresh; without the new key they would merely re-render.
  const [round, setRound] = useState(0);
  // The two belong together: pop starts the motion, and style must sit on the Animated.View around
  // the icon for it to be seen.
  const { style, pop } = usePop();
  const tabs = [
    { key: 'a', label: topic },
    { key: 'b', label: follow },
    { key: 'c', label: name },
  ];
  return (
    <>
      <PaneTabs tabs={tabs} active={active} onPick={setActive} />
      <PaneTabs tabs={tabs} active={active} onPick={setActive} indicator="primary" />
      <View style={{ marginHorizontal: -16 }}>
        <PaneTabs tabs={tabs} active={active} onPick={setActive} variant="segmented" />
      </View>
      <Card>
        <TickRow value={ticked} onChange={setTicked} label={title} meta={meta} />
        <TickRow value={!ticked} onChange={(value) => setTicked(!value)} label={topic} />
        <LinkInput label="Shop link" value={link} onChangeText={setLink} />
      </Card>
      <Sample label="Rows that arrive, an icon that pops">
        <Button
          variant="mini"
          title={join}
          onPress={() => {
            setRound(round + 1);
            pop();
          }}
        />
        <Animated.View style={[{ alignSelf: 'flex-start' }, style]}>
          <KitIcon name="heart" filled size="l" />
        </Animated.View>
        <Card kind="list" key={round}>
          {tabs.map(({ key, label }, at) => (
            <Arrive key={key} index={at}>
              <Row title={label} />
            </Arrive>
          ))}
        </Card>
      </Sample>
    </>
  );
}

export const section: GallerySection = { title: 'Panes', Samples };
