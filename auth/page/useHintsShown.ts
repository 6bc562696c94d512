import { useContext } from 'react';

import { HintGateContext } from '@/kit/contexts';

/** True once the person has pressed a button that could not act yet: now the form says what it misses. */
export const useHintsShown = () => useContext(HintGateContext)?.shown ?? false;
