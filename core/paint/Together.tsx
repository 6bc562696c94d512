import { QueryClientProvider, useQueryClient } from '@tanstack/react-query';
import { createContext, type ReactNode, use, useId, useLayoutEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { createGateBook } from './gateBook';
import { whenSettled } from './whenSettled';

const LONGEST_MS = 2000;

const Holds = createContext<Set<string> | null>(null);

/** While it is drawn, the `Together` around it waits: for something that is on its way and is no read. */
export function Awaited() {
  const holds = use(Holds);
  const id = useId();
  useLayoutEffect(() => {
    holds?.add(id);
    return () => void holds?.delete(id);
  }, [holds, id]);
  return null;
}

interface TogetherProps {
  /** What matters most is there. From now on the rest has a short while to come, too. */
  due: boolean;
  skeleton: ReactNode;
  children: ReactNode;
}

/** Shows blocks that load apart in one go, so that a late one does not move the others under a thumb. */
export function Together({ due, skeleton, children }: TogetherProps) {
  const client = useQueryClient();
  const [book] = useState(() => createGateBook(client));
  const [holds] = useState(() => new Set<string>());
  const [shown, setShown] = useState(false);

  useLayoutEffect(() => {
    if (!due) return undefined;
    const show = () => {
      book.finish();
      setShown(true);
    };
    return whenSettled({ ...book, waiting: () => [...holds, ...book.waiting()] }, show, LONGEST_MS);
  }, [book, holds, due]);

  return (
    <QueryClientProvider client={book.client}>
      <Holds value={holds}>
        <View style={!shown && styles.hidden}>{children}</View>
      </Holds>
      {shown ? null : skeleton}
    </QueryClientProvider>
  );
}

const styles = StyleSheet.create({ hidden: { display: 'none' } });
