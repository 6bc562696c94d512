export { Devices as default } from '@/features/me/account/Devices';
