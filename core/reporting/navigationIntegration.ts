interface NavigationIntegration {
  /** Takes the router's container, so that a crash report can name the screens before the crash. */
  registerNavigationContainer: (container: unknown) => void;
}

/** No reporting service is set up. */
export const navigationIntegration: NavigationIntegration = {
  registerNavigationContainer: () => undefined,
};
