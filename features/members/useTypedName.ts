import { useEffect, useState } from 'react';

const TYPING_MS = 250;

/** The name that somebody types, and the part of it that the platform is asked for: that waits for a pause. */
export function useTypedName(typed: string) {
  const [asked, setAsked] = useState('');
  const name = typed.trim();
  useEffect(() => {
    const timer = setTimeout(() => setAsked(name), TYPING_MS);
    return () => clearTimeout(timer);
  }, [name]);
  return { name, asked };
}
