import { useStrings } from '@/core/locale/useStrings';

import { errorText } from './errorText';

/** Says failures in the language on screen. */
export function useErrorText() {
  const strings = useStrings();
  return (error: Error) => errorText(error, strings);
}
