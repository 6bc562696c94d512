import type { AccessibilityActionEvent } from 'react-native';

const KEYS: Partial<Record<string, number>> = { ArrowLeft: -1, ArrowDown: -1, ArrowRight: 1, ArrowUp: 1 };

/** Makes a line a slider that goes a step at a time, with arrow keys and by ear. */
export const sliderSteps = (onStep: (by: number) => void) =>
  ({
    role: 'slider',
    tabIndex: 0,
    onKeyDown(event: KeyboardEvent) {
      const by = KEYS[event.key];
      if (!by) return;
      event.preventDefault();
      onStep(by);
    },
    accessibilityActions: [{ name: 'increment' }, { name: 'decrement' }],
    onAccessibilityAction: ({ nativeEvent }: AccessibilityActionEvent) =>
      onStep(nativeEvent.actionName === 'increment' ? 1 : -1),
  }) as object;
