export { Storage as default } from '@/features/me/settings/Storage';
