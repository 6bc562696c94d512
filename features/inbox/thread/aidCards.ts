/** What stands above a reply that AI drafts, or has sent. */
export { AiFailCard } from '@/features/posts/ai/AiFailCard';
export { AiLimitCard } from '@/features/posts/ai/AiLimitCard';
export { AutoSentCheck, DraftCard, DraftingCard } from '../drafts/draftCards';
