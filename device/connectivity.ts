import { addNetworkStateListener, getNetworkStateAsync, type NetworkState } from 'expo-network';
import { create } from 'zustand';

import { appStateNow, onAppState } from './appState';

export interface Connectivity {
  /** True only while the device itself says that it has no network. */
  offline: boolean;
}

const AGAIN_MS = 2000;

export const useConnectivity = create<Connectivity>(() => ({ offline: false }));

const note = ({ isConnected }: NetworkState) => useConnectivity.setState({ offline: isConnected === false });

let timer: ReturnType<typeof setTimeout> | undefined;

/** A phone that sleeps takes the network from the app, and up to Android 9 it does not say when it is back. */
async function look() {
  clearTimeout(timer);
  await getNetworkStateAsync().then(note, () => undefined);
  clearTimeout(timer);
  if (useConnectivity.getState().offline && appStateNow() === 'active') timer = setTimeout(look, AGAIN_MS);
}

addNetworkStateListener(note);
onAppState((state) => void (state === 'active' && look()));
void look();
