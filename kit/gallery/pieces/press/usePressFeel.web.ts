import { useIsDark } from '../../../theme/useTheme';
import type { PressFeel, PressFeelOptions } from '../../../press/pressFeel';
import { usePressRules } from '../../../press/pressRules';

const nothing = () => undefined;

/** For a component that draws its own pressable. In a browser the page's press rules do the moving. */
export function usePressFeel(feel: PressFeel = 'control', { scale = true }: PressFeelOptions = {}) {
  const isDark = useIsDark();
  usePressRules();
  const attach = (node: unknown) => {
    const data = (node as HTMLElement | null)?.dataset;
    if (!data || feel === 'none') return;
    data.press = feel;
    data.pressTone = isDark ? 'd' : '';
    data.pressStill = scale ? '' : '1';
  };
  return { style: undefined, attach, pressIn: nothing, release: nothing, pressOut: nothing };
}
