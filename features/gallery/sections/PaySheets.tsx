import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import type { GallerySection } from '@/kit/gallery/GallerySection';

import { PayPromptHost } from '../../payments/route/PayPromptHost';
import { choiceOptions } from '../../payments/route/purchaseWithChoice';
import { askChoiceOnHost, askStateOnHost } from '../../payments/route/usePayPrompt';

const billing = { productId: 'credits', pricePaise: 50000, playPricePaise: 57500 };

/** What only a phone with Google Play asks. */
function Samples() {
  const { playChoice } = useStrings();
  return (
    <>
      <Button
        title="Ask how to pay"
        onPress={() => void askChoiceOnHost(choiceOptions(billing, playChoice), null)}
      />
      <Button title="Ask for the state" onPress={() => void askStateOnHost()} />
      <PayPromptHost />
    </>
  );
}

export const section: GallerySection = { title: 'PaySheets', Samples };
