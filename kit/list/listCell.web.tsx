import { type CSSProperties, type ReactNode, type Ref, useLayoutEffect, useRef } from 'react';
import { flushSync } from 'react-dom';

interface ListCellProps {
  ref: Ref<HTMLDivElement>;
  style: CSSProperties;
  onLayout: (event: { nativeEvent: { layout: { x: 0; y: 0; width: number; height: number } } }) => void;
  children: ReactNode;
}

const told = new WeakMap<Element, ListCellProps['onLayout']>();
const changed = new Set<Element>();
let sizes: ResizeObserver | undefined;

function tellSizes() {
  const cells = [...changed].filter((cell) => cell.isConnected);
  changed.clear();
  // The list moves the rows below at once, or a row that has grown would be painted over them.
  flushSync(() => {
    for (const cell of cells) {
      const layout = { x: 0, y: 0, width: cell.clientWidth, height: cell.clientHeight } as const;
      told.get(cell)?.({ nativeEvent: { layout } });
    }
  });
}

function noteChange(cell: Element) {
  if (!changed.size) requestAnimationFrame(tellSizes);
  changed.add(cell);
}

/**
 * New content is known before its frame is painted. A new size alone (a font, the window) is known too late for
 * that: browsers report an error when rows are laid out from within its observer.
 */
function watch(cell: Element) {
  const content = new MutationObserver(() => noteChange(cell));
  content.observe(cell, { subtree: true, childList: true, characterData: true });
  sizes ??= new ResizeObserver((entries) => entries.forEach(({ target }) => noteChange(target)));
  sizes.observe(cell);
  return () => {
    content.disconnect();
    sizes?.unobserve(cell);
  };
}

/**
 * A row of a long list. The toolkit's views find out their place on the page whenever their size changes, which
 * in a deep page takes longer than drawing the row.
 */
export function ListCell({ ref, style, onLayout, children }: ListCellProps) {
  const own = useRef<HTMLDivElement>(null);
  useLayoutEffect(() => {
    told.set(own.current!, onLayout);
  }, [onLayout]);
  useLayoutEffect(() => watch(own.current!), []);
  const hold = (cell: HTMLDivElement | null) => {
    own.current = cell;
    if (typeof ref === 'function') return ref(cell);
    if (ref) ref.current = cell;
    return undefined;
  };
  return (
    <div ref={hold} data-list-row="" style={{ ...style, display: 'flex', boxSizing: 'border-box' }}>
      {children}
    </div>
  );
}
