import { typeStyle } from '@/kit/text/typeScale';

/** Text styles of the cards in chats and channels. */
export const V8 = {
  /** Counts of reactions and comments. */
  react: { ...typeStyle('pill'), fontVariant: ['tabular-nums'] },
} as const;
