export { Language as default } from '@/features/me/profile/Language';
