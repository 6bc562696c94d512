import { addNetworkStateListener, getNetworkStateAsync, type NetworkState } from 'expo-network';
import { create } from 'zustand';

export interface Connectivity {
  /** True only while the device itself says that it has no network. */
  offline: boolean;
}

export const useConnectivity = create<Connectivity>(() => ({ offline: false }));

const note = ({ isConnected }: NetworkState) => useConnectivity.setState({ offline: isConnected === false });

addNetworkStateListener(note);
getNetworkStateAsync().then(note, () => undefined);
