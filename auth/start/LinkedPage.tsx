import { View } from 'react-native';

import { firstName } from '@/core/format/firstName';
import { useStrings } from '@/core/locale/useStrings';
import { Card } from '@/kit/cards/Card';
import { SectionLabel } from '@/kit/page/SectionLabel';

import { Inside } from '../community/Inside';
import { PanelCommunity } from '../community/PanelCommunity';
import { RuleList } from '../community/RuleList';
import { useCreatorCard } from '../community/useCreatorCard';
import { ruleLines } from '../join/rules';

/** The community whose own link somebody has opened, as they meet it before the choices. */
export function LinkedPanel({ handle }: { handle: string }) {
  const { page } = useCreatorCard(handle);
  return page ? <PanelCommunity community={page} creator={page.creator} /> : null;
}

/** What it holds, and its rules: below the choices. */
export function LinkedInside({ handle }: { handle: string }) {
  const { discover, shell } = useStrings();
  const { page } = useCreatorCard(handle);
  if (!page) return null;
  return (
    <>
      <Inside page={page} first={firstName(page.creator.displayName)} title={shell.join.inside} />
      {ruleLines(page.rules).length ? (
        <View>
          <SectionLabel first text={discover.rules} />
          <Card>
            <RuleList rules={page.rules} />
          </Card>
        </View>
      ) : null}
    </>
  );
}
