import { BatteryState, getPowerStateAsync } from 'expo-battery';
import { getNetworkStateAsync, NetworkStateType } from 'expo-network';

export interface NetworkNow {
  isWifi: boolean;
  /** Unknown until the phone has found out. */
  isReachable?: boolean;
}

export interface PowerNow {
  isSaving: boolean;
  isCharging: boolean;
  /** From 0 to 1; below 0 when the phone does not say. */
  level: number;
}

export async function networkNow(): Promise<NetworkNow> {
  const { type, isInternetReachable } = await getNetworkStateAsync();
  return { isWifi: type === NetworkStateType.WIFI, isReachable: isInternetReachable };
}

export async function powerNow(): Promise<PowerNow> {
  const { batteryLevel, batteryState, lowPowerMode } = await getPowerStateAsync();
  const isCharging = batteryState === BatteryState.CHARGING || batteryState === BatteryState.FULL;
  return { isSaving: lowPowerMode, isCharging, level: batteryLevel };
}
