import { useAuth } from '@/core/session/useAuth';

/** Parcels go to India only. */
export const shipsTo = (phone: string | null | undefined) => !phone || phone.startsWith('+91');

export const useShipsToMe = () => useAuth((auth) => shipsTo(auth.session?.account.phone));
