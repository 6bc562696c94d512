import { Platform, type ViewProps } from 'react-native';

/** A browser takes the cursor out of the field with each press; a phone would close its keyboard. */
export const keepFocus: ViewProps =
  Platform.OS === 'web'
    ? ({ onMouseDown: (event: Event) => event.preventDefault() } as unknown as ViewProps)
    : {};
