/*
 * Shows a labelled card with a single row whose button opens the support route. It takes no props,
 * so it can be placed beside any plan.
 */
import { useRouter } from 'expo-router';
import { View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { KitTile } from '@/kit/cards/KitTile';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { asStackLabel } from '@/kit/page/stackLabels';
import { Row } from '@/kit/rows/Row';
import { toHref } from '@/shell/toHref';

/**
 * Exported because FreeChoice sends its own talk button to the same route; a change here moves
 * both.
 */
export const SUPPORT_HREF = toHref('/(app)/help/new');

export const CustomPlans = asStackLabel(function CustomPlans() {
  const router = useRouter();
  const texts = useStrings().manageTab.planState;
  return (
    <View>
      <SectionLabel text={texts.customHead} />
      <Card kind="list">
        <Row
          leading={<KitTile icon="users" tone="violet" />}
          title={texts.talkTitle}
          meta={texts.talkMeta}
          wrap
          right={<Button variant="mini" title={texts.talk} onPress={() => router.push(SUPPORT_HREF)} />}
        />
      </Card>
    </View>
  );
});
