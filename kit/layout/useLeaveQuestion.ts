import { useNavigation, usePreventRemove } from 'expo-router';
import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { askBeforeUnload } from '@/device/window/askBeforeUnload';

import { markUnsaved, registerLeaveAsker } from './leaveAskers';

interface Answers {
  go: () => void;
  stay: () => void;
}

/**
 * Asks before the screen is left, by whatever way, while `asks` holds. `release` stops asking, just before the screen
 * closes itself; `hold` starts again. A sheet closes through `leave`.
 */
export function useLeaveQuestion(asks: boolean, question: (answers: Answers) => void) {
  const navigation = useNavigation();
  const [released, setReleased] = useState(false);
  // The leave that follows a release comes before the next drawing.
  const passes = useRef(false);
  const waiting = useRef<(() => void) | null>(null);
  const stopPreventing = useRef(() => {});

  function release() {
    passes.current = true;
    setReleased(true);
    stopPreventing.current();
  }

  function hold() {
    passes.current = false;
    setReleased(false);
  }

  function ask(leave: () => void) {
    const isAsking = waiting.current !== null;
    waiting.current = leave;
    if (isAsking) return;
    const stay = () => void (waiting.current = null);
    const go = () => {
      const last = waiting.current;
      stay();
      release();
      last?.();
    };
    question({ go, stay });
  }

  const stop = usePreventRemove(asks && !released, ({ repeat }) => ask(repeat));
  useEffect(() => void (stopPreventing.current = stop), [stop]);

  const isAsking = asks && !released;
  useEffect(() => (isAsking ? askBeforeUnload(() => !passes.current) : undefined), [isAsking]);
  useEffect(() => (isAsking ? markUnsaved() : undefined), [isAsking]);

  const takesOver = useEffectEvent((leave: () => void) => {
    if (passes.current || !asks || !navigation.isFocused()) return false;
    ask(leave);
    return true;
  });
  useEffect(() => registerLeaveAsker((leave) => takesOver(leave)), []);

  const leave = (go: () => void) => (asks && !passes.current ? ask(go) : go());

  return { release, hold, leave };
}
