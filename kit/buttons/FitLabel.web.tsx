import { useContext, useEffect, useRef, useState } from 'react';
import type { TextInstance } from 'react-native';

import { RowOverflowContext } from '../contexts';
import { type FitLabelProps, stepOf } from './fitLabelProps';
import { Text } from '../text/Text';

const inner = (box: Element) => {
  const { paddingLeft, paddingRight } = getComputedStyle(box);
  return box.clientWidth - Number.parseFloat(paddingLeft) - Number.parseFloat(paddingRight);
};

/** What the label has and what it needs, at its full and at its smaller size; null on a page out of sight. */
function measure(label: HTMLElement | null, isSmall: boolean, ratio: number) {
  const row = label?.parentElement;
  const box = row?.parentElement;
  if (!label?.isConnected || !row || !box || box.clientWidth <= 0) return null;
  const needed = label.scrollWidth;
  return {
    room: inner(box) - (row.scrollWidth - label.offsetWidth),
    natural: isSmall ? needed / ratio : needed,
    smaller: isSmall ? needed : needed * ratio,
  };
}

/** A label on one line: a little smaller when it must be, and the row's buttons stack when that is not enough. */
export function FitLabel({ title, size, style, ...rest }: FitLabelProps) {
  const overflow = useContext(RowOverflowContext);
  const [small, setSmall] = useState(false);
  const label = useRef<TextInstance>(null);
  const stop = useRef<() => void>(undefined);
  const step = stepOf(size);

  const check = (late: boolean) => {
    const sizes = measure(label.current as unknown as HTMLElement | null, small, (size - step) / size);
    if (!sizes) return;
    if (!small && sizes.natural > sizes.room + 0.5) setSmall(true);
    if (small && sizes.natural <= sizes.room - 1) setSmall(false);
    if (late && sizes.smaller > sizes.room + 0.5) overflow?.();
  };
  const latest = useRef(check);
  useEffect(() => {
    latest.current = check;
  });
  useEffect(() => () => stop.current?.(), []);

  // Fonts and neighbours settle after the first layout: the later looks decide about the row.
  const onLayout = () => {
    stop.current?.();
    const frame = requestAnimationFrame(() => latest.current(false));
    const timers = [600, 1600].map((wait) => setTimeout(() => latest.current(true), wait));
    stop.current = () => {
      cancelAnimationFrame(frame);
      timers.forEach(clearTimeout);
    };
  };
  return (
    <Text
      {...rest}
      ref={label}
      numberOfLines={1}
      onLayout={onLayout}
      style={[style, { fontSize: small ? size - step : size, flexShrink: 1 }]}
    >
      {title}
    </Text>
  );
}
