import { type CSSProperties, type ReactNode, type Ref, useLayoutEffect, useRef } from 'react';

interface ListCellProps {
  ref: Ref<HTMLDivElement>;
  style: CSSProperties;
  onLayout: (event: { nativeEvent: { layout: { x: 0; y: 0; width: number; height: number } } }) => void;
  children: ReactNode;
}

const told = new WeakMap<Element, ListCellProps['onLayout']>();
let observer: ResizeObserver | undefined;

/** Tells sizes as the browser has them at hand. */
const watch = () =>
  (observer ??= new ResizeObserver((entries) =>
    setTimeout(() => {
      for (const { target, borderBoxSize } of entries) {
        const { inlineSize: width = 0, blockSize: height = 0 } = borderBoxSize[0] ?? {};
        if (target.isConnected)
          told.get(target)?.({ nativeEvent: { layout: { x: 0, y: 0, width, height } } });
      }
    }),
  ));

/**
 * A row of a long list. The toolkit's views find out their place on the page whenever their size changes, which
 * in a deep page takes longer than drawing the row.
 */
export function ListCell({ ref, style, onLayout, children }: ListCellProps) {
  const own = useRef<HTMLDivElement>(null);
  useLayoutEffect(() => {
    told.set(own.current!, onLayout);
  }, [onLayout]);
  useLayoutEffect(() => {
    const cell = own.current!;
    watch().observe(cell);
    return () => watch().unobserve(cell);
  }, []);
  const hold = (cell: HTMLDivElement | null) => {
    own.current = cell;
    if (typeof ref === 'function') return ref(cell);
    if (ref) ref.current = cell;
    return undefined;
  };
  return (
    <div ref={hold} style={{ ...style, display: 'flex', boxSizing: 'border-box' }}>
      {children}
    </div>
  );
}
