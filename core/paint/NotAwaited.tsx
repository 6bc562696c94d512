import { QueryClientProvider, useQueryClient } from '@tanstack/react-query';
import type { ReactNode } from 'react';

import { realClientOf } from './gateBook';

/** What fills up by itself while people read the rest: no skeleton around it waits for its reads. */
export const NotAwaited = ({ children }: { children: ReactNode }) => (
  <QueryClientProvider client={realClientOf(useQueryClient())}>{children}</QueryClientProvider>
);
