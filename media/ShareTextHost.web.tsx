import { useLoadedPart } from '@/core/boot/useLoadedPart';
import { useTextToCopy } from '@/device/files/textToCopy';

const loadSheet = () => import('./sharing/CopySheet');

/** Shows what is shared in browsers that have no window for it. */
export function ShareTextHost() {
  const text = useTextToCopy((share) => share.text);
  const part = useLoadedPart(text !== null, loadSheet);
  return part && text ? <part.CopySheet text={text} onClose={text.done} /> : null;
}
