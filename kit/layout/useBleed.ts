import { useLayer } from '../contexts';
import { pageX } from '../theme/sizes';
import { usePane } from './panes';
import { useWideKind } from './windowKind';

/** Panes whose content fills them, as a phone's fills the window. */
const FILLED = new Set(['list', 'lcol']);

/**
 * How far a strip reaches past its place on both sides: to the edges of a phone, a sheet or a list's pane. In the
 * middle of a wide window it ends where its column does.
 */
export function useBleed(wanted = pageX) {
  const isWide = useWideKind() !== 'phone';
  const onPage = useLayer() === 'page';
  const pane = usePane();
  return isWide && onPage && !(pane && FILLED.has(pane)) ? 0 : wanted;
}
