export { Renewals as default } from '@/features/money/plans/Renewals';
