export { ChangePhone as default } from '@/features/me/account/ChangePhone';
