export { DeleteAccount as default } from '@/features/me/deletion/DeleteAccount';
