export { Profile as default } from '@/features/me/profile/Profile';
