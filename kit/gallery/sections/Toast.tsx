/*
 * Shows toasts in two ways: three placed directly in a box, and one raised through showToast when
 * the button is pressed. The placed ones stay put, because their onClose does nothing.
 */
import { View } from 'react-native';

import { Button } from '../../buttons/Button';
import { showToast } from '../../dialogs/showToast';
import { Toast } from '../../dialogs/Toast';
import type { GallerySection } from '../GallerySection';
import { useSampleWords } from '../sampleWords';

function Samples() {
  const words = useSampleWords();
  const nothing = () => undefined;
  // The box is 330 high and the toasts get bottoms of 250, 170 and 50, so each has its own place.
  // The widest step, 120, is left above the one with the body text and an action.
  return (
    <>
      <View style={{ height: 330 }}>
        <Toast text={words.reason} icon="info" bottom={250} onClose={nothing} />
        <Toast text={words.title} sub={words.meta} bottom={170} onClose={nothing} />
        <Toast text={words.body} icon="alert" action={words.follow} bottom={50} onClose={nothing} />
      </View>
      <Button
        title={words.follow}
        variant="secondary"
        onPress={() =>
          showToast(words.title, { icon: 'check', action: { label: words.follow, run: nothing } })
        }
      />
    </>
  );
}

export const section: GallerySection = { title: 'Toast', Samples };
