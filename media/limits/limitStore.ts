import { create } from 'zustand';

export interface UploadLimitOptions {
  title: string;
  body: string;
  /** The file's. Only shown when it is not the only one. */
  name?: string;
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

const named = ({ name, body }: UploadLimitOptions) => (name ? `${name}\n${body}` : body);

/** Says that a file is too big to go up. Of files that are picked together, none takes another one's place. */
export const showUploadLimit = (refused: UploadLimitOptions) =>
  useLimitStore.setState(({ shown }) => ({
    shown: shown ? { ...refused, name: undefined, body: `${named(shown)}\n\n${named(refused)}` } : refused,
  }));
/** Says that a file is larger than what is left of today's uploads. */
export const showDayUsed = (day: DayUsedOptions) => useLimitStore.setState({ day });
