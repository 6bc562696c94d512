import * as SplashScreen from 'expo-splash-screen';

/** Keeps the splash screen over the app until it is hidden. */
export const keepSplash = () => {
  SplashScreen.preventAutoHideAsync().catch(() => undefined);
};

export const hideSplash = () => {
  SplashScreen.hideAsync().catch(() => undefined);
};
