import { useConnectivity } from './connectivity';

/** True when the device had no network and gets one again within this time. */
export const backOnline = (patienceMs: number) =>
  new Promise<boolean>((resolve) => {
    if (!useConnectivity.getState().offline) return resolve(false);
    const settle = (isBack: boolean) => {
      clearTimeout(late);
      stop();
      resolve(isBack);
    };
    const late = setTimeout(settle, patienceMs, false);
    const stop = useConnectivity.subscribe(({ offline }) => offline || settle(true));
    return undefined;
  });
