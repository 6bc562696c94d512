export { JoinAnswers as default } from '@/features/niche/setup/JoinAnswers';
