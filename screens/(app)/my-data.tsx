export { MyData as default } from '@/features/me/account/MyData';
