import { QueryClientProvider, useQueryClient } from '@tanstack/react-query';
import { type ReactNode, useLayoutEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { createGateBook } from './gateBook';
import { openScreenPaint } from './screenPaint';

export const FIRST_PAINT_MAX_MS = 6000;
export const FIRST_PAINT_RESTORED_MAX_MS = 500;
export const FIRST_PAINT_CONFIRM_MS = 34;

type GateBook = ReturnType<typeof createGateBook>;

/**
 * Calls back when nothing holds the screen back any more. An answer often leads to the next question, so calm
 * must last for a moment, except where everything was there from the start.
 */
function whenSettled(book: GateBook, done: () => void) {
  const startedAt = Date.now();
  let calm = true;
  let timer: ReturnType<typeof setTimeout> | undefined;
  const look = () => {
    const longest = book.fromDisk() ? FIRST_PAINT_RESTORED_MAX_MS : FIRST_PAINT_MAX_MS;
    const settled = book.waiting().length === 0;
    if ((settled && calm) || Date.now() - startedAt >= longest) {
      done();
      return;
    }
    calm = settled;
    timer = setTimeout(look, FIRST_PAINT_CONFIRM_MS);
  };
  look();
  return () => clearTimeout(timer);
}

/** Shows a skeleton until the reads that the screen began with are settled. A new `key` starts afresh. */
export function FirstPaint({
  name,
  skeleton,
  children,
}: {
  name: string;
  skeleton: ReactNode;
  children: ReactNode;
}) {
  const client = useQueryClient();
  const [book] = useState(() => createGateBook(client));
  const [painted, setPainted] = useState(false);

  useLayoutEffect(() => {
    const close = openScreenPaint(name);
    const stop = whenSettled(book, () => {
      book.finish();
      setPainted(true);
      close(true);
    });
    return () => {
      stop();
      close(false);
    };
  }, [book, name]);

  return (
    <QueryClientProvider client={book.client}>
      <View style={[styles.body, !painted && styles.hidden]} aria-hidden={!painted}>
        {children}
      </View>
      {painted ? null : <View style={StyleSheet.absoluteFill}>{skeleton}</View>}
    </QueryClientProvider>
  );
}

const styles = StyleSheet.create({ body: { flex: 1 }, hidden: { opacity: 0, pointerEvents: 'none' } });
