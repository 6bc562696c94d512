import { pendingPick, setPendingPick } from './pickerRequests';

export interface PickerRequest {
  mode: 'date' | 'time';
  start: Date;
  /** The earliest day to pick. */
  minimumDate?: Date;
}

/** Asks for a day or a time. A browser has no window for it, so the app's own page draws one. */
export const openPicker = (request: PickerRequest) =>
  new Promise<Date | null>((resolve) => {
    pendingPick()?.answer(null);
    setPendingPick({
      ...request,
      answer: (picked) => {
        setPendingPick(null);
        resolve(picked);
      },
    });
  });
