import { createContext, type ReactNode, useContext, useLayoutEffect, useRef } from 'react';

const Closing = createContext({ current: false });

/**
 * Around all pages. When its person changes the phone's letters or language, Android takes the window from an app that
 * goes on running, and opens a new one: all pages close at once, and nobody has left them.
 */
export function AppWindow({ children }: { children: ReactNode }) {
  const closing = useRef(false);
  useLayoutEffect(() => {
    closing.current = false;
    return () => {
      closing.current = true;
    };
  }, []);
  return <Closing value={closing}>{children}</Closing>;
}

/** For a page that clears up as it closes: `current` says whether its whole window does. */
export const useWindowCloses = () => useContext(Closing);
