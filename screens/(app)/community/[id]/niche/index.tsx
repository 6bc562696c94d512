export { CommunityNiche as default } from '@/features/niche/setup/CommunityNiche';
