import { useQuery } from '@tanstack/react-query';

import type { AiPrefs } from '@/contract/ai';
import { useStrings } from '@/core/locale/useStrings';
import { myAiQuery } from '@/core/queries/ai';
import { aiFlagsOf } from '@/features/posts/ai/aiFlagsOf';
import { useSetMyAi } from '@/features/posts/ai/useSetMyAi';
import { Card } from '@/kit/cards/Card';
import { Note } from '@/kit/cards/Note';
import { Toggle } from '@/kit/choices/Toggle';
import { showToast } from '@/kit/dialogs/showToast';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Row } from '@/kit/rows/Row';
import { ListState } from '@/kit/states/ListState';
import { SkeletonList } from '@/kit/states/SkeletonList';
import { useAccountTheme } from '@/kit/theme/useCommunityTheme';
import { SubPage } from '@/shell/SubPage';

/** What AI does with posts, what it may offer this person, and what it never gets. */
export function AiSettings() {
  useAccountTheme();
  const { aiWriters, me } = useStrings();
  const { settings } = me;
  const { ai: words } = settings;
  const query = useQuery(myAiQuery());
  const set = useSetMyAi();
  const ai = query.data;
  const change = (prefs: AiPrefs) =>
    set.mutate(prefs, { onError: (error) => showToast(error, { tone: 'failed' }) });
  const offer = (key: keyof AiPrefs, title: string, meta: string) => (
    <Row
      title={title}
      meta={meta}
      wrap
      right={
        <Toggle
          value={ai?.prefs[key] !== false}
          accessibilityLabel={title}
          onValueChange={(on) => change({ [key]: on })}
        />
      }
    />
  );
  return (
    <SubPage title={settings.rows.ai} fallback="/(app)/(tabs)/me">
      {!ai ? (
        <ListState query={query} skeleton={<SkeletonList variant="row" count={2} />} empty={null} />
      ) : aiFlagsOf(ai).enabled ? (
        <>
          <Card kind="list" divided>
            <Row wrap title={aiWriters.checking} meta={aiWriters.checkingBody} />
            <Row wrap title={aiWriters.replies} meta={aiWriters.repliesBody} />
          </Card>
          <SectionLabel text={aiWriters.yourChoices} />
          <Card kind="list" divided>
            {offer('translate', aiWriters.translatePosts, aiWriters.translatePostsSub)}
            {offer('catchUp', aiWriters.catchUpRow, aiWriters.catchUpRowSub)}
          </Card>
          <Note kitIcon="lock" text={aiWriters.privacyNote} style={{ marginTop: 12 }} />
        </>
      ) : (
        <Note kitIcon="info" text={words.disabled} />
      )}
    </SubPage>
  );
}
