import { create } from 'zustand';

/** The height of a header that has not been measured, without the status bar. */
export const BAR_SEED = 56;

interface HeaderShift {
  byKey: Readonly<Record<string, number>>;
  byName: Readonly<Record<string, number>>;
  set: (routeKey: string, routeName: string, height: number) => void;
}

/** How high the header of each screen is: the glow of its page begins below. */
export const useHeaderShift = create<HeaderShift>((set) => ({
  byKey: {},
  byName: {},
  set: (routeKey, routeName, height) =>
    set((state) =>
      state.byKey[routeKey] === height && state.byName[routeName] === height
        ? state
        : {
            byKey: { ...state.byKey, [routeKey]: height },
            byName: { ...state.byName, [routeName]: height },
          },
    ),
}));
