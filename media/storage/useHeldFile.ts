import { useEffect } from 'react';

import { holdFile } from './holdFile';

/** Keeps a file from being swept while a page shows that it waits to be sent. */
export const useHeldFile = (uri: string | null | undefined) =>
  useEffect(() => (uri ? holdFile(uri) : undefined), [uri]);
