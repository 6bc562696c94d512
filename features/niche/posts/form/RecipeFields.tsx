/*
 * Draws the inputs of a recipe in two cards: the facts about the dish, then its ingredients, steps
 * and photos. Edits go to the parent's form through change, and the lists stay plain text until
 * payloadOf reads them. While the title is blank, a whole recipe pasted into the steps can be
 * split into a title and steps.
 */
import type { ReactNode } from 'react';

import { useStrings } from '@/core/locale/useStrings';
import { FieldInput } from '@/kit/fields/FieldInput';
import { FormCard } from '@/kit/fields/FormCard';
import { FormCell } from '@/kit/fields/FormCell';
import { FormPair } from '@/kit/fields/FormPair';
import { FormRow } from '@/kit/fields/FormRow';
import { Pills } from '@/kit/forms/Pills';

import { DIETS, MEALS } from '../../recipe/recipeOf';
import { type FieldsProps, type FormText, textField } from './composeForm';
import { countedLabel, LinesField } from './LinesField';
import { SplitOffer } from './SplitOffer';

/**
 * As long as the title that draftFrom cuts, so a title from a split fits the input.
 */
export const RECIPE_NAME_MAX = 120;
export const INGREDIENT_LINES = { maxLines: 40, lineLength: 120 };
/**
 * maxLines also bounds the split: a text that would give more than 30 steps gets no offer.
 */
export const STEP_LINES = { maxLines: 30, lineLength: 500 };

export function RecipeFields(props: FieldsProps & { photos: ReactNode }) {
  const { form, change, photos } = props;
  const { compose, lightKinds, nicheB } = useStrings();
  const [{ recipe }, { p25 }] = [lightKinds, nicheB];
  // Called as a function and not used as a component, since a component defined inside a render
  // would be a new type each time and its input would lose focus on each key. The value stays a
  // text; payloadOf turns it into a number.
  const number = (name: FormText, placeholder: string) => (
    <FieldInput {...textField(props, name)} keyboardType="number-pad" placeholder={placeholder} />
  );
  // Choosing the diet or meal that is already set puts it back to null, as neither has to be
  // given. A split sets title and steps in one change: "Masala chai for two. Boil 2 cups water.
  // Add tea and serve." gives the title "Masala chai for two" and two steps, and the offer goes
  // away because the title is no longer blank.
  return (
    <>
      <FormCard>
        <FormRow label={compose.recipeName}>
          <FieldInput
            {...textField(props, 'title')}
            maxLength={RECIPE_NAME_MAX}
            placeholder={compose.recipeNamePh}
          />
        </FormRow>
        <FormPair>
          <FormCell label={compose.time}>{number('minutes', compose.minutesHint)}</FormCell>
          <FormCell label={compose.serves}>{number('serves', '4')}</FormCell>
          <FormCell label={p25.kcalLabel}>{number('kcal', '320')}</FormCell>
        </FormPair>
        <FormRow label={recipe.dietLabel}>
          <Pills
            columns={3}
            options={DIETS.map((key) => ({ key, label: recipe.diet[key] }))}
            value={form.diet}
            onChange={(diet) => change({ diet: diet === form.diet ? null : diet })}
          />
        </FormRow>
        <FormRow label={p25.mealLabel}>
          <Pills
            columns={2}
            options={MEALS.map((key) => ({ key, label: p25.meals[key] }))}
            value={form.meal}
            onChange={(meal) => change({ meal: meal === form.meal ? null : meal })}
          />
        </FormRow>
        <FormRow label={p25.tagsLabel} hint={p25.tagsHint}>
          <FieldInput {...textField(props, 'tags')} maxLength={200} placeholder={p25.tagsPlaceholder} />
        </FormRow>
        <FormRow label={compose.proteinOptional}>{number('protein', compose.proteinPh)}</FormRow>
      </FormCard>
      <FormCard>
        <LinesField
          label={countedLabel(compose.ingredients, form.ingredients)}
          hint={compose.ingredientHelp}
          text={form.ingredients}
          onChangeText={(ingredients) => change({ ingredients })}
          {...INGREDIENT_LINES}
        />
        <LinesField
          label={countedLabel(compose.steps, form.steps)}
          hint={compose.stepHelp}
          text={form.steps}
          onChangeText={(steps) => change({ steps })}
          {...STEP_LINES}
        />
        {form.title.trim() ? null : (
          <SplitOffer
            text={form.steps}
            maxLines={STEP_LINES.maxLines}
            onSplit={(title, lines) => change({ title, steps: lines.join('\n') })}
          />
        )}
        {photos}
      </FormCard>
    </>
  );
}
