export { Saved as default } from '@/features/me/lists/Saved';
