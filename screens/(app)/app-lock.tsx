export { AppLockSetting as default } from '@/features/me/settings/AppLockSetting';
