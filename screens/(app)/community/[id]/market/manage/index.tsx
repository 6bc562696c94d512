/*
 * Mounts the market admin page directly, with no props.
 */
import { MarketAdmin } from '@/features/market-manage/frame/MarketAdmin';

export default function ManageMarket() {
  return <MarketAdmin />;
}
