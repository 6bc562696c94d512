import { useRouter } from 'expo-router';
import { StyleSheet, View } from 'react-native';

import { shortUntil } from '@/core/format/inIndia';
import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Row } from '@/kit/rows/Row';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';
import { toHref } from '@/shell/toHref';

import { IncludedMark } from './IncludedMark';
import { type Bought, useMyIncludedGroups } from './includedReads';

/** The groups that a purchase has opened. */
export function YoureIn(bought: Bought) {
  const { c } = useTheme();
  const router = useRouter();
  const { includedBuyer: texts } = useStrings();
  const { data: groups } = useMyIncludedGroups(bought);
  if (!groups?.length) return null;
  return (
    <View style={styles.column}>
      <SectionLabel text={texts.youreIn} first />
      <Card kind="list" divided>
        {groups.map(({ groupId, communityId, name, type, expiresAt, whileInClass }) => {
          const noEnd = whileInClass ? texts.whileInClass : texts.forLife;
          const open = () => router.push(toHref(`/community/${communityId}/groups/${groupId}`));
          return (
            <Row
              key={groupId}
              role="link"
              leading={<IncludedMark name={name} type={type} />}
              title={name}
              meta={expiresAt ? texts.until(shortUntil(expiresAt)) : noEnd}
              right={<Button variant="mini" title={texts.open} onPress={open} />}
              onPress={open}
            />
          );
        })}
      </Card>
      <Text style={[typeStyle('meta'), styles.note, { color: c.meta }]}>{texts.youreInNote}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  column: { alignSelf: 'stretch' },
  note: { marginTop: 10, marginHorizontal: 12 },
});
