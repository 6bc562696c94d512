export { Subscribers as default } from '@/features/money/plans/Subscribers';
