import { type ImperativeRouter, useNavigation, useRouter } from 'expo-router';

/** Lets a page move on only while it is in front. Whoever comes back to one that lay under another goes on then. */
export function useIfHere() {
  const navigation = useNavigation();
  return <Given extends unknown[]>(go: (...given: Given) => void) =>
    (...given: Given) => {
      if (navigation.isFocused()) return go(...given);
      const stop = navigation.addListener('focus', () => {
        stop();
        go(...given);
      });
    };
}

/**
 * The router of a page that saves something. On a slow network the answer may come when the page was left: it then
 * takes nobody anywhere, and whoever comes back to it saves nothing twice.
 */
export function useRouterHere(): ImperativeRouter {
  const router = useRouter();
  const navigation = useNavigation();
  const ifHere = useIfHere();
  return {
    ...router,
    push: ifHere(router.push),
    navigate: ifHere(router.navigate),
    replace: ifHere(router.replace),
    dismissTo: ifHere(router.dismissTo),
    back: ifHere(router.back),
    // Whoever asks goes back or, without anything behind the page, somewhere else.
    canGoBack: () => !navigation.isFocused() || router.canGoBack(),
  };
}
