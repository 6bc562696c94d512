import { createContext, type ReactNode, use, useEffect, useState } from 'react';
import { View } from 'react-native';

import { Toast } from '@/kit/dialogs/Toast';

const SHOWN_MS = 2500;

const ShowToast = createContext<(text: string) => void>(() => undefined);

/** Confirms something within the page around it. */
export const usePageToast = () => use(ShowToast);

/** Shows one short confirmation at a time over a page. It goes with the page. */
export function PageToastHost({ children }: { children: ReactNode }) {
  // An object of its own for each showing: the same words again stay as long as new ones.
  const [shown, setShown] = useState<{ text: string } | null>(null);
  const [show] = useState(() => (text: string) => setShown({ text }));
  useEffect(() => {
    if (!shown) return undefined;
    const timer = setTimeout(() => setShown(null), SHOWN_MS);
    return () => clearTimeout(timer);
  }, [shown]);
  return (
    <ShowToast value={show}>
      <View style={{ flex: 1 }}>
        {children}
        {shown ? <Toast text={shown.text} icon="check" /> : null}
      </View>
    </ShowToast>
  );
}
