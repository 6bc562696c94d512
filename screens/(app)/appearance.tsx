export { Appearance as default } from '@/features/me/settings/Appearance';
