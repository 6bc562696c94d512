import type { ReactNode } from 'react';
import { SafeAreaProvider } from 'react-native-safe-area-context';

import { CacheProvider } from '@/core/cache/CacheProvider';
import { TextScaleRoot } from '@/kit/text/TextScaleRoot';

import { KeyboardRoot } from './KeyboardRoot';

/** What every screen relies on: text size, the edges of the display, the keyboard and server data. */
export const RootProviders = ({ children }: { children: ReactNode }) => (
  <TextScaleRoot>
    <SafeAreaProvider>
      <KeyboardRoot>
        <CacheProvider>{children}</CacheProvider>
      </KeyboardRoot>
    </SafeAreaProvider>
  </TextScaleRoot>
);
