import { BackHandler } from 'react-native';

/** The system's back takes this step instead of leaving the page, until the answer is called. */
export function onStepBack(step: () => void): () => void {
  const listener = BackHandler.addEventListener('hardwareBackPress', () => {
    step();
    return true;
  });
  return () => listener.remove();
}
