/*
 * Draws a small button that opens a recording in the browser, with a shorter title where the
 * caller asks for it.
 */
import { useStrings } from '@/core/locale/useStrings';
import { openInBrowser } from '@/device/links/openInBrowser';
import { Button } from '@/kit/buttons/Button';

export function WatchRecordingMini({ url, short = false }: { url: string; short?: boolean }) {
  const { state } = useStrings().community.events;
  return (
    <Button
      variant="mini"
      kitIcon="playfill"
      title={short ? state.watch : state.watchRecording}
      onPress={() => void openInBrowser(url)}
    />
  );
}
