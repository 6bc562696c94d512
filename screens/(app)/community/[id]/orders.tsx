/*
 * Mounts Orders without props, so no community id is passed here.
 */
import { Orders } from '@/features/money/orders/Orders';

export default function OrdersRoute() {
  return <Orders />;
}
