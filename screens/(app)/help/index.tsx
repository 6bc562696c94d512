import { Help } from '@/features/help/centre/Help';

export default function HelpRoute() {
  return <Help />;
}
