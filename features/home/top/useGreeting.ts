import { useState } from 'react';

import { firstName } from '@/core/format/firstName';
import { useStrings } from '@/core/locale/useStrings';

export function useGreeting(displayName: string | null | undefined) {
  const { tabPages } = useStrings().shell;
  const [hour] = useState(() => new Date().getHours());
  return tabPages.greeting(hour, firstName(displayName));
}
