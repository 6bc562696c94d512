import type { NetworkNow, PowerNow } from './conditions';

/** Few browsers say what they are connected with; the others count as not on Wi-Fi. */
export async function networkNow(): Promise<NetworkNow> {
  const { connection } = navigator as { connection?: { type?: string } };
  return { isWifi: connection?.type === 'wifi', isReachable: navigator.onLine };
}

export async function powerNow(): Promise<PowerNow> {
  return { isSaving: false, isCharging: false, level: -1 };
}
