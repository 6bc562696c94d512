import { useSyncExternalStore } from 'react';

import { isUnsaved, onUnsaved } from './leaveAskers';

/** Whether a screen has words that are not saved yet, this one or another. */
export const useUnsaved = () => useSyncExternalStore(onUnsaved, isUnsaved, isUnsaved);
