import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { DeviceKey } from '@/contract/signIn';
import { useErrorText } from '@/core/api/useErrorText';
import { shortDate } from '@/core/format/shortDate';
import { useStrings } from '@/core/locale/useStrings';
import { useMutation } from '@/core/writes/useMutation';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { EmptyState } from '@/kit/states/EmptyState';
import { KitTile } from '@/kit/cards/KitTile';
import { ModalDialog } from '@/kit/dialogs/ModalDialog';
import { Row } from '@/kit/rows/Row';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Tag } from '@/kit/marks/Tag';

import { deviceKeysQuery, removeDeviceKey } from './deviceKeys';
import { useQuickSignIn } from './useQuickSignIn';

const isToday = (moment: string) => new Date(moment).toDateString() === new Date().toDateString();

/** The phones that can sign in by themselves; a lost one is removed here. */
export function DeviceKeyList({ keys, word }: { keys: DeviceKey[]; word: string }) {
  const client = useQueryClient();
  const { quickSignIn: texts } = useStrings();
  const explain = useErrorText();
  const ownKey = useQuickSignIn((quick) => quick.card?.keyId);
  const [leaving, setLeaving] = useState<DeviceKey | null>(null);
  const { mutate, isPending, error, reset } = useMutation({
    mutationFn: removeDeviceKey,
    onSuccess: async () => {
      await client.invalidateQueries({ queryKey: deviceKeysQuery().queryKey });
      setLeaving(null);
    },
  });
  const nameOf = (key: DeviceKey) => key.name ?? texts.unnamedPhone;
  const dayOf = (moment: string) => (isToday(moment) ? texts.today : shortDate(moment));
  const close = () => {
    reset();
    setLeaving(null);
  };
  if (!keys.length)
    return <EmptyState tight kitIcon="finger" title={texts.empty(word)} body={texts.emptyOther} />;
  return (
    <View>
      <SectionLabel text={texts.listLabel(word)} />
      <Card kind="list" divided>
        {keys.map((key) => (
          <Row
            key={key.keyId}
            wrap
            leading={<KitTile icon="phone" tone="blue" size={40} />}
            title={nameOf(key)}
            meta={texts.added(dayOf(key.createdAt), key.usedAt && dayOf(key.usedAt))}
            right={
              <View style={styles.end}>
                {key.keyId === ownKey ? <Tag label={texts.thisPhoneTag} /> : null}
                <Button variant="mini" title={texts.remove} onPress={() => setLeaving(key)} />
              </View>
            }
          />
        ))}
      </Card>
      <ModalDialog
        open={leaving !== null}
        icon="phone"
        title={texts.removeTitle(leaving ? nameOf(leaving) : '')}
        body={error ? explain(error) : texts.removeBody}
        onClose={close}
      >
        <Button
          variant="danger"
          title={texts.remove}
          loading={isPending}
          onPress={() => leaving && mutate(leaving.keyId)}
        />
        <Button variant="quiet" title={texts.cancel} onPress={close} />
      </ModalDialog>
    </View>
  );
}

const styles = StyleSheet.create({ end: { flexDirection: 'row', alignItems: 'center', gap: 8 } });
