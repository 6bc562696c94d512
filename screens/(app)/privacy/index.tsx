export { Privacy as default } from '@/features/me/settings/Privacy';
