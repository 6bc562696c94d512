import { useAuth } from '@/core/session/useAuth';

/** Parcels go to India only. */
export const shipsTo = (phone: string | null | undefined) => !phone || phone.startsWith('+91');

/** Somebody's own number for the courier: nobody in India rings one abroad, and it is a relative there who opens the door. */
export const courierRings = (phone: string | null | undefined) => (phone && shipsTo(phone) ? phone : '');

export const useShipsToMe = () => useAuth((auth) => shipsTo(auth.session?.account.phone));
