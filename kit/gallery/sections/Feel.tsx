/*
 * Shows the pieces that move or respond: text that swaps in, a press with its own feel, a bold
 * mark applied to a selection, and the families of hues. The two moving samples are components of
 * their own, so their state and hooks stay local and a swap does not render the whole section
 * again. Samples only lays them out, and draws the mark and the hues in place.
 */
import { useState } from 'react';
import { Animated, Pressable, View } from 'react-native';

import { Button } from '../../buttons/Button';
import { Card } from '../../cards/Card';
import { RichDetails } from '../../richText/RichDetails';
import { Text } from '../../text/Text';
import { HUE_KEYS, hues } from '../../theme/hues';
import type { GallerySection } from '../GallerySection';
import { cssFlex } from '../pieces/layout/cssFlex';
import { useSwapIn } from '../pieces/motion/useSwapIn';
import { WideColumn } from '../pieces/page/WideColumn';
import { usePressFeel } from '../pieces/press/usePressFeel';
import { applyMark } from '../pieces/richText/applyMark';
import { HUE_FAMILY } from '../pieces/theme/hueFamily';
import { Sample } from '../Sample';
import { useSampleWords } from '../sampleWords';

/**
 * Both buttons set a fixed side and do not flip it, so pressing the one whose text is already
 * shown leaves the state as it was.
 */
function Swapping() {
  const { title, body, follow, join } = useSampleWords();
  const [isFirst, setFirst] = useState(true);
  // The hook takes a string, so the flag is passed as 'true' or 'false'. The value changes exactly
  // when the text does, which ties the motion to the swap.
  const style = useSwapIn(String(isFirst));
  return (
    <Card>
      <Animated.View style={style}>
        <Text>{isFirst ? title : body}</Text>
      </Animated.View>
      <View style={{ flexDirection: 'row', gap: 8 }}>
        <View style={cssFlex(1)}>
          <Button title={follow} variant="secondary" onPress={() => setFirst(true)} />
        </View>
        <View style={cssFlex(1.4)}>
          <Button title={join} onPress={() => setFirst(false)} />
        </View>
      </View>
    </Card>
  );
}

/**
 * The hook's parts go to two views: the ref and the press handlers to the Pressable, the animated
 * style to the view inside it. The style needs an Animated view, since a plain one can't take
 * animated values.
 */
function OwnPress() {
  const { topic } = useSampleWords();
  const { style, attach, pressIn, pressOut } = usePressFeel('control');
  return (
    <Pressable ref={attach} onPressIn={pressIn} onPressOut={pressOut}>
      <Animated.View style={style}>
        <Card>
          <Text>{topic}</Text>
        </Card>
      </Animated.View>
    </Pressable>
  );
}

function Samples() {
  const { topic } = useSampleWords();
  // The selection runs from 0 to the length of the word, so the mark covers all of it; only the
  // resulting text goes on to RichDetails. In the hues, each row is one family and each bar one
  // member's primary colour. Members serve as keys, so a family must not name the same hue twice.
  return (
    <WideColumn>
      <View style={{ gap: 20 }}>
        <Sample label="Words that change, buttons that share a row">
          <Swapping />
        </Sample>
        <Sample label="A press of its own">
          <OwnPress />
        </Sample>
        <Sample label="Marks around a selection">
          <RichDetails source={applyMark(topic, { start: 0, end: topic.length }, 'bold').text} />
        </Sample>
        <Sample label="Hues that go together">
          {HUE_KEYS.map((hue) => (
            <View key={hue} style={{ flexDirection: 'row', gap: 4 }}>
              {HUE_FAMILY[hue].map((one) => (
                <View key={one} style={{ flex: 1, height: 16, backgroundColor: hues[one].primary }} />
              ))}
            </View>
          ))}
        </Sample>
      </View>
    </WideColumn>
  );
}

export const section: GallerySection = { title: 'Feel', Samples };
