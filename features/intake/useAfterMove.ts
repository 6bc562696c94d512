import { useNavigationContainerRef } from 'expo-router';

/** Changes the page, and goes on once it has changed: two moves at once would be one in a browser's history. */
export function useAfterMove() {
  const navigation = useNavigationContainerRef();
  return (move: () => void, then: () => void) => {
    const stop = navigation.addListener('state', () => {
      stop();
      then();
    });
    move();
  };
}
