import {
  type ComponentRef,
  createContext,
  type ReactNode,
  useContext,
  useEffect,
  useRef,
  useState,
} from 'react';
import { StyleSheet, View } from 'react-native';

import { space } from '../theme/sizes';

type Box = ComponentRef<typeof View>;

const BoxesContext = createContext<Map<string, Box | null> | null>(null);

interface SectionsProps {
  /** The topmost of these is brought into sight; with none, the top of the page. */
  sought: readonly string[];
  scrollTo: (y: number) => void;
  children: ReactNode;
}

export function Sections({ sought, scrollTo, children }: SectionsProps) {
  const [boxes] = useState(() => new Map<string, Box | null>());
  const all = useRef<Box>(null);
  const top = useRef(0);
  // Measured now: a browser tells of a new size, but not that a section was only pushed down.
  useEffect(() => {
    const around = all.current;
    if (!around) return;
    const places = sought
      .flatMap((name) => boxes.get(name) ?? [])
      .map(
        (box) => new Promise<number>((found) => box.measureLayout(around, (_x, y) => found(top.current + y))),
      );
    void Promise.all(places).then((ys) =>
      scrollTo(ys.length > 0 ? Math.max(0, Math.min(...ys) - space[3]) : 0),
    );
  }, [sought, boxes, scrollTo]);
  return (
    <View
      ref={all}
      collapsable={false}
      style={styles.stack}
      onLayout={({ nativeEvent }) => (top.current = nativeEvent.layout.y)}
    >
      <BoxesContext value={boxes}>{children}</BoxesContext>
    </View>
  );
}

export function Section({ name, children }: { name: string; children: ReactNode }) {
  const boxes = useContext(BoxesContext);
  return (
    <View ref={(box) => void boxes?.set(name, box)} collapsable={false} style={styles.stack}>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ stack: { gap: 12 } });
