/** The phone has windows of its own for days and times. */
export const DatePickerHost = () => null;
