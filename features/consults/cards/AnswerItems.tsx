import { View } from 'react-native';

import type { IntakeAnswerItem } from '@/contract/intake';
import { useStrings } from '@/core/locale/useStrings';
import { photoIds } from '@/features/intake/answers';
import { sectionRuns } from '@/features/intake/questions';
import { FormCard } from '@/kit/fields/FormCard';
import { FormRow } from '@/kit/fields/FormRow';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';
import { PhotoGrid } from '@/media/private/PhotoGrid';
import { AssetFile } from '@/media/show/AssetFile';

import { isWorthShowing, showAnswer } from './answerWords';

/** Every answer, under the headings of its form. */
export function AnswerItems({ items }: { items: readonly IntakeAnswerItem[] }) {
  const { c } = useTheme();
  return (
    <View style={{ gap: 12 }}>
      {sectionRuns(items.filter(isWorthShowing)).map(({ section, fields }) => (
        <View key={fields[0]!.key} style={{ gap: 8 }}>
          {section ? (
            <Text role="heading" style={[typeStyle('itemStrong'), { color: c.ink2 }]}>
              {section}
            </Text>
          ) : null}
          <FormCard>
            {fields.map((item) => (
              <AnswerRow key={item.key} item={item} />
            ))}
          </FormCard>
        </View>
      ))}
    </View>
  );
}

export function AnswerRow({ item: { label, type, value, deleted } }: { item: IntakeAnswerItem }) {
  const { consult, intake } = useStrings();
  const ids = type === 'photos' ? photoIds(value) : [];
  if (ids.length > 0)
    return (
      <FormRow label={label}>
        <PhotoGrid ids={ids} label={label} logged />
      </FormRow>
    );
  if (type === 'upload' && typeof value === 'string' && value)
    return (
      <FormRow label={label}>
        <AssetFile assetId={value} name={label} />
      </FormRow>
    );
  return <FormRow label={label} value={deleted ? intake.sent.deleted : showAnswer(value, consult)} />;
}
