import { createContext } from 'react';

/** True for the tabs while another page lies over them. */
export const TabsCovered = createContext(false);
