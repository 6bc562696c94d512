import { memo, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { useSteady } from '@/core/boot/useSteady';
import { useStrings } from '@/core/locale/useStrings';
import { FieldAction } from '@/kit/fields/FieldAction';
import { FormRow, type FormRowProps } from '@/kit/fields/FormRow';
import { LinkInput } from '@/kit/fields/LinkInput';
import { RowInput, type RowInputProps } from '@/kit/fields/RowInput';
import { Icon } from '@/kit/icons/Icon';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

import type { AlertText, TextName } from './alertForm';
import { type LinkState, useLinkCheck } from './useLinkCheck';

export interface AlertFields {
  text: AlertText;
  set: (change: Partial<AlertText>) => void;
  /** What is wrong with a field that was left, or with any after an attempt to publish. */
  errorOf: (name: TextName) => string | null;
  leave: (name: TextName) => void;
  /** Publishing was tried. */
  tried: boolean;
}

interface TextRowProps extends Omit<RowInputProps, 'value' | 'onChangeText' | 'onBlur'> {
  fields: AlertFields;
  name: TextName;
  label: string;
  optional?: boolean;
  /** Another field than the usual one. */
  children?: ReactNode;
}

/** A row of which nothing changed is not drawn again for a letter in another one. */
const InputRow = memo(function InputRow({
  label,
  optional,
  error,
  ...input
}: RowInputProps & Pick<FormRowProps, 'label' | 'optional' | 'error'>) {
  return (
    <FormRow label={label} optional={optional} error={error}>
      <RowInput aria-label={label} {...input} />
    </FormRow>
  );
});

export function TextRow({ fields, name, label, optional, children, ...input }: TextRowProps) {
  const { text, set, errorOf, leave } = fields;
  const onChangeText = useSteady((value: string) => set({ [name]: value }));
  const onBlur = useSteady(() => leave(name));
  const row = { label, optional, error: errorOf(name) };
  if (children) return <FormRow {...row}>{children}</FormRow>;
  return <InputRow {...input} {...row} value={text[name]} onChangeText={onChangeText} onBlur={onBlur} />;
}

interface LinkRowProps {
  fields: AlertFields;
  name: 'applyUrl' | 'storeUrl';
  label: string;
  placeholder: string;
  communityId: string;
}

/** A link that members will follow, with a word on whether it works. */
export function LinkRow({ fields, name, label, placeholder, communityId }: LinkRowProps) {
  const words = useStrings().nicheA.alertForm;
  const { text, set, errorOf, leave, tried } = fields;
  const value = text[name];
  const { state, again } = useLinkCheck(communityId, value);
  // Of a text that is no link the field tells by itself.
  const own = value.trim() ? null : errorOf(name);
  const isBroken = state === 'broken';
  return (
    <FormRow
      label={label}
      error={isBroken || own}
      hint={isBroken ? words.brokenHelp : undefined}
      labelAction={
        isBroken ? (
          <FieldAction icon={null} title={words.checkAgain} onPress={again} />
        ) : (
          <LinkTick state={state} />
        )
      }
    >
      <LinkInput
        aria-label={label}
        placeholder={placeholder}
        maxLength={2000}
        showError={tried}
        value={value}
        onChangeText={(link) => set({ [name]: link })}
        onBlur={() => leave(name)}
      />
    </FormRow>
  );
}

function LinkTick({ state }: { state: LinkState }) {
  const { c } = useTheme();
  const words = useStrings().alertPosts;
  if (state === 'idle') return null;
  const looks = {
    checking: { text: words.linkChecking, ink: c.meta, icon: 'loader' },
    ok: { text: words.linkWorks, ink: c.mint.ink, icon: 'check' },
    broken: { text: words.linkBroken, ink: c.red.ink, icon: 'x' },
    unreachable: { text: words.linkUnreachable, ink: c.gold.ink, icon: 'alert-triangle' },
  } as const;
  const { text, ink, icon } = looks[state];
  return (
    <View role="status" aria-live="polite" style={styles.tick}>
      <Icon name={icon} size={13} color={ink} />
      <Text weight="bold" style={[typeStyle('metaTight'), { color: ink }]}>
        {text}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({ tick: { flexDirection: 'row', alignItems: 'center', gap: 4 } });
