/*
 * Lets the team choose which of its booking types is offered as a call beside the chat, or stop
 * offering one. The choice is not held here: the selected tile follows `s.call`, and a press only
 * reports an id or null through onPick, so the parent has to save it and pass new settings back
 * before the tiles change.
 */
import { useQuery } from '@tanstack/react-query';
import { useRouter } from 'expo-router';
import { View } from 'react-native';

import type { ConsultSettings } from '@/contract/consults';
import { rupees } from '@/core/format/rupees';
import { useStrings } from '@/core/locale/useStrings';
import { bookingSetupQuery } from '@/core/queries/bookings';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { SelectTile } from '@/kit/choices/SelectTile';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Stack } from '@/kit/page/Stack';
import { Row } from '@/kit/rows/Row';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

interface CallOfferProps {
  communityId: string;
  s: ConsultSettings;
  /** Null: no call any more. */
  onPick: (bookingTypeId: string | null) => void;
}

/** The call that members are offered beside the chat. */
export function CallOffer({ communityId, s, onPick }: CallOfferProps) {
  const { c } = useTheme();
  const router = useRouter();
  const words = useStrings().consult;
  // Archived types cannot be picked. If the type in `s.call` has been archived since, no tile is
  // selected, yet the stop button still shows, because it depends on `s.call` alone. Until the
  // query has data the list is empty too.
  const types = (useQuery(bookingSetupQuery(communityId)).data?.types ?? []).filter(
    ({ archived }) => !archived,
  );
  // Reached only from the button in the row for "no call", which appears when there is neither a
  // chosen call nor a type to pick from.
  const setUp = () =>
    router.push({ pathname: '/community/[id]/events/manage/bookings', params: { id: communityId } });
  return (
    <Stack>
      <SectionLabel text={words.callSlot} />
      {s.call ? null : (
        <Card kind="list">
          <Row
            wrap
            title={words.callNoneRow}
            meta={types.length > 0 ? words.callPickBelow : words.callSetUpHint}
            right={
              types.length > 0 ? null : (
                <Button variant="mini" kitIcon="plus" title={words.callAdd} onPress={setUp} />
              )
            }
          />
        </Card>
      )}
      {types.map(({ id, title, durationMinutes, mode, pricePaise }) => (
        <SelectTile
          key={id}
          selected={s.call?.bookingTypeId === id}
          icon={mode === 'audio' ? 'phone' : 'video'}
          title={`${title} · ${words.minutes(durationMinutes)}`}
          trailing={rupees(pricePaise)}
          onPress={() => onPick(id)}
        />
      ))}
      {s.call ? (
        <View style={{ alignItems: 'flex-end' }}>
          <Button variant="mini" title={words.callStop} onPress={() => onPick(null)} />
        </View>
      ) : null}
      {types.length > 0 ? (
        <Text style={[typeStyle('metaSm'), { color: c.meta }]}>{words.callHint}</Text>
      ) : null}
    </Stack>
  );
}
