import { QueryClientProvider, useQueryClient } from '@tanstack/react-query';
import { type ReactNode, useLayoutEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { createGateBook } from './gateBook';
import { openScreenPaint } from './screenPaint';
import { whenSettled } from './whenSettled';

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
