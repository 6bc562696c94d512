export { Plans as default } from '@/features/money/plans/Plans';
