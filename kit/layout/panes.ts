import { createContext, useContext } from 'react';

/** Where a wide window draws this page: beside a list ("main"), as the list, or in a detail column. */
export type PaneName = 'main' | 'list' | 'dcol' | (string & {});
export const PaneContext = createContext<PaneName | null>(null);
export const usePane = () => useContext(PaneContext);
