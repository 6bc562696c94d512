/*
 * Offers three buttons, each of which opens a different kind of window: a dialog with three
 * choices, a "coming soon" notice and a confirmation. All their texts come from useSampleWords, so
 * the same few words serve as titles, messages and labels. The windows are opened by plain
 * function calls from the press handlers, and nothing is rendered here for them.
 */
import { confirmAction } from '@/core/overlays/confirmAction';
import { showDialog } from '@/core/overlays/dialogs';

import { Button } from '../../buttons/Button';
import { comingSoon } from '../pieces/dialogs/comingSoon';
import type { GallerySection } from '../GallerySection';
import { useSampleWords } from '../sampleWords';

function Samples() {
  const words = useSampleWords();
  const dialog = () =>
    showDialog({
      title: words.title,
      message: words.body,
      buttons: [
        { label: words.join, icon: 'check' },
        { label: words.long, kind: 'danger' },
        { label: words.follow, kind: 'quiet' },
      ],
    });
  const alert = () =>
    confirmAction({
      title: words.title,
      message: words.body,
      confirmLabel: words.join,
      cancelLabel: words.follow,
      // Confirming does nothing, so the sample can be tried freely.
      onConfirm: () => undefined,
    });
  return (
    <>
      <Button testID="open-dialog" title={words.long} variant="secondary" onPress={dialog} />
      <Button
        title={words.topic}
        variant="secondary"
        onPress={() => comingSoon({ title: words.title, message: words.body, okLabel: words.follow })}
      />
      <Button testID="open-alert" title={words.join} variant="danger" onPress={alert} />
    </>
  );
}

export const section: GallerySection = { title: 'Windows', Samples };
