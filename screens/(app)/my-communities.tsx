export { MyCommunities as default } from '@/features/me/lists/MyCommunities';
