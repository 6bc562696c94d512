export { DeleteBlockers as default } from '@/features/me/deletion/DeleteBlockers';
