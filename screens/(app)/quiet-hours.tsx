export { QuietHoursScreen as default } from '@/features/alerts/quiet/QuietHoursScreen';
