import { useEffect, useState } from 'react';

import { onKeyboard } from '@/device/window/keyboardEvents';

export function useKeyboardOpen() {
  const [open, setOpen] = useState(false);
  useEffect(() => {
    const stops = [
      onKeyboard('keyboardWillShow', () => setOpen(true)),
      onKeyboard('keyboardWillHide', () => setOpen(false)),
    ];
    return () => stops.forEach((stop) => stop());
  }, []);
  return open;
}
