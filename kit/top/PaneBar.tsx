import { SubTop } from './SubTop';

/** The top bar of a pane or a dialog is that of a sub-page; a dialog turns `topInset` off. */
export const PaneBar = SubTop;
