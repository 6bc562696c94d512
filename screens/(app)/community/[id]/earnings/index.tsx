export { Earnings as default } from '@/features/money/earnings/EarningsScreen';
