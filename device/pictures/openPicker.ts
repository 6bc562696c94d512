import { DateTimePickerAndroid } from '@react-native-community/datetimepicker';

export interface PickerRequest {
  mode: 'date' | 'time';
  start: Date;
  /** The earliest day to pick. */
  minimumDate?: Date;
}

/** Asks for a day or a time in the phone's own window. Null when the person turns away. */
export const openPicker = ({ mode, start, minimumDate }: PickerRequest) =>
  new Promise<Date | null>((resolve) => {
    DateTimePickerAndroid.open({
      mode,
      value: start,
      minimumDate: mode === 'date' ? minimumDate : undefined,
      is24Hour: false,
      onChange: (event, picked) => resolve(event.type === 'set' && picked ? picked : null),
    });
  });
