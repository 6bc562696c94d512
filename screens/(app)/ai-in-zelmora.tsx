export { AiSettings as default } from '@/features/me/settings/AiSettings';
