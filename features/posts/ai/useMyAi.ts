import { useQuery } from '@tanstack/react-query';

import { myAiQuery } from '@/core/queries/ai';

import { aiFlagsOf } from './aiFlagsOf';

/** What AI may do for this account, and what the person wants of it. */
export const useMyAi = () => useQuery(myAiQuery()).data;

export const useAiFlags = () => aiFlagsOf(useMyAi());

/** Whether to offer help with writing. */
export const useWritersOn = () => useAiFlags().on('writers');
