/** What opens over a drafted reply. It is fetched once a draft has been asked for. */
export { AiProSheet } from '@/features/posts/ai/AiProSheet';
export { ToneSheet } from '../drafts/ToneSheet';
