/*
 * Mounts the credits page; nothing from the route is passed.
 */
import { Credits } from '@/features/purchases/credits/Credits';

export default function CreditsRoute() {
  return <Credits />;
}
