export { NewWorkRequestScreen as default } from '@/features/work/order/OrderScreens';
