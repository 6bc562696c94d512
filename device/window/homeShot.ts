import { requireOptionalNativeModule } from 'expo';

interface HomeShot {
  capture: (accountId: string) => Promise<void>;
  shown: () => string | null;
  hide: () => void;
  drop: () => void;
}

/** Takes a picture of home and shows it at the next start, before any script runs. Some builds come without it. */
const native = requireOptionalNativeModule<HomeShot>('HomeShot');

const quietly = <Result>(ask: (module: HomeShot) => Result): Result | null => {
  try {
    return native && ask(native);
  } catch {
    return null;
  }
};

export const hasNativeHomeShot = native !== null;

export const captureNativeHome = (accountId: string) =>
  void quietly((module) => module.capture(accountId).catch(() => undefined));

/** Whose home lies over the app right now. */
export const nativeShotAccount = () => quietly((module) => module.shown());

export const hideNativeHome = () => void quietly((module) => module.hide());

export const dropNativeHome = () => void quietly((module) => module.drop());
