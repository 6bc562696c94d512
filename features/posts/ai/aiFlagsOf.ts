import type { MyAi } from '@/contract/ai';

export interface AiFlags {
  /** The account's switches have arrived; until then every AI feature stays hidden. */
  loaded: boolean;
  enabled: boolean;
  /** Features stay in sight, but what they are asked for fails for now. */
  paused: boolean;
  on: (feature: string) => boolean;
}

export function aiFlagsOf(ai: MyAi | undefined): AiFlags {
  const flags = ai?.flags;
  const enabled = flags?.enabled === true;
  return {
    loaded: Boolean(flags),
    enabled,
    paused: flags?.paused === true,
    on: (feature) => enabled && flags?.features?.[feature] === true,
  };
}
