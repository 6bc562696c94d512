import { firstName } from '@/core/format/firstName';
import { useStrings } from '@/core/locale/useStrings';
import { useNow } from '@/kit/useNow';

/** Home stays open from morning to night, so this follows the clock. */
export function useGreeting(displayName: string | null | undefined) {
  const { greetMorning, greetAfternoon, greetEvening } = useStrings().final1121Home;
  const hour = new Date(useNow(60_000)).getHours();
  const greet = hour < 4 || hour >= 17 ? greetEvening : hour < 12 ? greetMorning : greetAfternoon;
  return greet(firstName(displayName) || null);
}
