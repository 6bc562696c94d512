export { AppSettings as default } from '@/features/me/settings/AppSettings';
