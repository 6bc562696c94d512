/*
 * Asks for the name, the web address and the topic of a new community. The wizard is owned by the
 * caller: each field shows a value from it and sends back a partial change through `set`. The
 * address follows the name until one is typed or a suggested chip is pressed.
 */
import { StyleSheet, View } from 'react-native';

import { WEB_URL } from '@/core/api/webUrl';
import { useStrings } from '@/core/locale/useStrings';
import { Chip } from '@/kit/choices/Chip';
import { TopicTiles } from '@/kit/choices/TopicTiles';
import { TextField } from '@/kit/fields/TextField';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Text } from '@/kit/text/Text';

import { handleOf, type Wizard } from './wizard';

/**
 * Worked out once, when the module loads. `WEB_URL` has to be an absolute address, as `new URL`
 * throws on a relative one.
 */
const host = new URL(WEB_URL).host;

interface NameStepProps {
  wizard: Wizard;
  set: (change: Partial<Wizard>) => void;
  isTaken: boolean;
  /** Free addresses like the taken one. */
  others: readonly string[];
}

/**
 * The address field shows the typed text as it is, while `handleOf` tidies what is sent. A field
 * that was emptied holds '' and not null, so it stays empty instead of following the name again.
 */
export function NameStep({ wizard, set, isTaken, others }: NameStepProps) {
  const texts = useStrings().createCommunity;
  // Pressing the picked topic again sets it back to null. Both ways `shown` is emptied, because
  // its switches were set for the offers of the former topic.
  const { name, niche } = wizard;
  return (
    <>
      <TextField
        label={texts.name}
        placeholder={texts.namePlaceholder}
        value={name}
        maxLength={60}
        onChangeText={(typed) => set({ name: typed })}
      />
      <View style={styles.address}>
        <TextField
          label={texts.handle}
          leading={<Text tone="meta">{`${host}/`}</Text>}
          value={wizard.typedHandle ?? handleOf(wizard)}
          maxLength={30}
          autoCapitalize="none"
          autoCorrect={false}
          error={isTaken ? texts.handleTaken : null}
          hint={texts.handleHint}
          onChangeText={(typed) => set({ typedHandle: typed })}
        />
        {isTaken && others.length > 0 ? (
          <View style={styles.others}>
            {others.map((handle) => (
              <Chip
                key={handle}
                label={handle}
                selected={false}
                onPress={() => set({ typedHandle: handle })}
              />
            ))}
          </View>
        ) : null}
      </View>
      <View>
        <SectionLabel first text={texts.topic} />
        <TopicTiles
          single
          picked={niche ? [niche] : []}
          onToggle={(picked) => set({ niche: picked === niche ? null : picked, shown: {} })}
        />
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  address: { gap: 10 },
  others: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
});
