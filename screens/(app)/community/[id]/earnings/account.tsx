export { PayoutAccountScreen as default } from '@/features/money/payouts/PayoutAccountScreen';
