/*
 * Draws the settings page where a person picks the app's language and turns the data saver on or
 * off. LanguageOptions does the choosing and is told whether the shell is wide. The switch reads
 * and writes the shared data preferences, and nothing is held in the page itself.
 */
import { useDataPrefs } from '@/core/background/dataPrefs';
import { useStrings } from '@/core/locale/useStrings';
import { Card } from '@/kit/cards/Card';
import { Toggle } from '@/kit/choices/Toggle';
import { useWideShell } from '@/kit/layout/windowKind';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Row } from '@/kit/rows/Row';
import { useAccountTheme } from '@/kit/theme/useCommunityTheme';
import { SubPage } from '@/shell/SubPage';

import { LanguageOptions } from './LanguageOptions';

/** The app's language, and how much it loads. */
export function Language() {
  useAccountTheme();
  const { language } = useStrings().shell;
  // `set` is handed a whole object: the switch spreads `prefs` and replaces only `saver`, so the
  // other preferences keep their values.
  const { prefs, set } = useDataPrefs();
  return (
    <SubPage
      title={language.title}
      subtitle={language.sub}
      purpose={language.purpose}
      fallback="/(app)/(tabs)/me"
    >
      <LanguageOptions wide={useWideShell()} />
      <SectionLabel text={language.data} />
      <Card kind="list">
        <Row
          title={language.saver}
          meta={language.saverHelp}
          wrap
          right={
            <Toggle
              value={prefs.saver}
              accessibilityLabel={language.saver}
              onValueChange={(saver) => set({ ...prefs, saver })}
            />
          }
        />
      </Card>
    </SubPage>
  );
}
