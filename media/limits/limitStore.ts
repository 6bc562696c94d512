import { create } from 'zustand';

export interface UploadLimitOptions {
  title: string;
  body: string;
  pickAnother?: () => void;
}

/** Sizes as people read them. */
export interface DayUsedOptions {
  limit: string;
  /** Without its unit where that is the limit's. */
  used: string;
  left: string;
  /** The used part of the limit, from 0 to 1. */
  share: number;
  /** The word for the refused file's kind. */
  kind: string;
  size: string;
  /** For films. */
  onTrim?: () => void;
  onPhoto: () => void;
}

interface LimitStore {
  shown: UploadLimitOptions | null;
  day: DayUsedOptions | null;
}

export const useLimitStore = create<LimitStore>(() => ({ shown: null, day: null }));

/** Says that a file is too big to go up. */
export const showUploadLimit = (shown: UploadLimitOptions) => useLimitStore.setState({ shown });
/** Says that a file is larger than what is left of today's uploads. */
export const showDayUsed = (day: DayUsedOptions) => useLimitStore.setState({ day });
