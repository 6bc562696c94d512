import { create } from 'zustand';

export interface DialogButton {
  /** Also tells the buttons of one dialog apart. */
  label: string;
  kind?: 'danger' | 'quiet';
  /** The name of a kit icon. */
  icon?: string;
  /** Runs once the dialog has closed, so it may show the next one. */
  onPress?: () => void;
}

export interface DialogSpec {
  title: string;
  message: string;
  buttons: DialogButton[];
}

interface DialogStore {
  current: DialogSpec | null;
  show: (spec: DialogSpec) => void;
  close: () => void;
}

/** One dialog for the whole app. A new one takes the place of the one on screen, whose actions never run. */
export const useDialogStore = create<DialogStore>((set) => ({
  current: null,
  show: (current) => set({ current }),
  close: () => set({ current: null }),
}));

export const showDialog = (spec: DialogSpec) => useDialogStore.getState().show(spec);
