import type { IntakeAnswerItem } from '@/contract/intake';
import { useStrings } from '@/core/locale/useStrings';
import { isFileType, sectionRuns } from '@/features/intake/questions';
import { FormCard } from '@/kit/fields/FormCard';
import { FormRow } from '@/kit/fields/FormRow';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

import { AnswerItems, AnswerRow } from './AnswerItems';
import { isGiven, isWorthShowing, showAnswer } from './answerWords';

const ROLES = {
  name: ['full_name', 'name'],
  date: ['birth_date', 'dob'],
  time: ['birth_time', 'tob'],
  place: ['birth_place', 'pob'],
  question: ['question'],
};

/** The five answers that most consults begin with; null where the form asks for something else. */
export function foldOf(items: readonly IntakeAnswerItem[]) {
  const pick = (keys: string[]) => items.find(({ key }) => keys.includes(key));
  const roles = {
    name: pick(ROLES.name),
    date: pick(ROLES.date),
    time: pick(ROLES.time),
    place: pick(ROLES.place),
    question: pick(ROLES.question),
  };
  const hasFiles = items.some(({ type, value }) => isFileType(type) && isGiven(value));
  if (!isGiven(roles.name?.value) || !isGiven(roles.date?.value)) return null;
  if (hasFiles || sectionRuns(items).length > 1) return null;
  const taken = new Set(Object.values(roles));
  return { ...roles, others: items.filter((item) => !taken.has(item)) };
}

interface FoldedAnswersProps {
  items: readonly IntakeAnswerItem[];
  /** Whose question it is. */
  askedBy: string | null;
}

/** The usual answers of a consult in a few lines; those of other forms one by one. */
export function FoldedAnswers({ items, askedBy }: FoldedAnswersProps) {
  const { c } = useTheme();
  const { consult, nicheA } = useStrings();
  const fold = foldOf(items.filter(isWorthShowing));
  if (!fold) return <AnswerItems items={items} />;
  const { name, date, time, place, question, others } = fold;
  const words = (item: IntakeAnswerItem | undefined) => showAnswer(item?.value, consult);
  const born = [words(date), ...(isGiven(time?.value) ? [words(time)] : [])].join(', ');
  return (
    <FormCard>
      <FormRow label={nicheA.consultStaff.nameAndBirth} value={`${words(name)} · ${born}`} />
      {place ? <FormRow label={place.label} value={words(place)} /> : null}
      {isGiven(question?.value) ? (
        <FormRow label={nicheA.consultStaff.asked(askedBy)}>
          <Text style={[typeStyle('field'), { color: c.ink }]}>{words(question)}</Text>
        </FormRow>
      ) : null}
      {others.map((item) => (
        <AnswerRow key={item.key} item={item} />
      ))}
    </FormCard>
  );
}
