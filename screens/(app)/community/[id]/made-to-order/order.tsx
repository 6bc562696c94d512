export { OrderFormScreen as default } from '@/features/work/order/OrderScreens';
