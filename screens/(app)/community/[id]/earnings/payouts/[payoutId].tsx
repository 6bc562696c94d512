export { PayoutDetail as default } from '@/features/money/payouts/PayoutDetail';
