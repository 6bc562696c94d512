import { create } from 'zustand';

/** Whether the socket is up: live lists need no polling then. */
export const useConnection = create(() => ({ connected: false }));

export const useRealtimeConnected = () => useConnection((state) => state.connected);

export function setConnected(connected: boolean) {
  if (useConnection.getState().connected !== connected) useConnection.setState({ connected });
}
