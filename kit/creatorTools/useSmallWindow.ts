import { useWindowDimensions } from 'react-native';

/** Small phones, and very small ones: the creator's rows and figures are drawn closer together there. */
export function useSmallWindow() {
  const { width } = useWindowDimensions();
  return { narrow: width < 380, tiny: width < 340 };
}
