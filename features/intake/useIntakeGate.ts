import { useQueries, useQueryClient } from '@tanstack/react-query';
import { useNavigation, useRouter } from 'expo-router';
import { useState } from 'react';

import type { IntakeForm, IntakeOwner } from '@/contract/intake';
import { intakeByOwnerQuery, intakeFormQuery } from '@/core/queries/intake';
import { showToast } from '@/kit/dialogs/showToast';
import { toHref } from '@/shell/toHref';
import { useIfHere } from '@/shell/useRouterHere';

import { answerHref } from './answerHref';
import { holdIntakeResume, type IntakeAnswerDisplay } from './intakeResume';
import { useAfterMove } from './useAfterMove';

export interface IntakeGate {
  /** Runs the action, after the forms that are due before paying. */
  run: (action: () => void, display?: IntakeAnswerDisplay) => void;
  /** `run` still looks up whether there is anything to answer. */
  isAsking: boolean;
  /** A form waits to be answered after paying. */
  askAfter: boolean;
  /** Takes the place of `router.replace(path)` once all is paid: the form that waits comes first. */
  afterPay: (path: string) => void;
  afterForm: IntakeForm | undefined;
  /** The form to answer next, before or after paying. */
  next: IntakeForm | undefined;
}

type Answers = readonly ({ form: IntakeForm | null } | undefined)[];

const unanswered = (answers: Answers) =>
  answers.flatMap((answer) => (answer?.form && !answer.form.myAnswerId ? [answer.form] : []));
const isBefore = ({ when }: IntakeForm) => when === 'before_pay';

/** The questions that a member still owes for the things that a screen sells. */
export function useIntakeGate(
  communityId: string | null | undefined,
  owners: readonly IntakeOwner[],
  orderId?: string,
): IntakeGate {
  const client = useQueryClient();
  const router = useRouter();
  const navigation = useNavigation();
  const afterMove = useAfterMove();
  const [isAsking, setAsking] = useState(false);
  const id = communityId ?? '';
  const queries = owners
    .filter(({ ownerId }) => id && ownerId)
    .map(({ ownerType, ownerId }) => intakeByOwnerQuery(id, ownerType, ownerId, orderId));
  const reads = useQueries({ queries });
  const open = unanswered(reads.map(({ data }) => data));
  const afterForm = open.find((form) => !isBefore(form));

  function ask(forms: IntakeForm[], display?: IntakeAnswerDisplay) {
    for (const form of forms) client.setQueryData(intakeFormQuery(id, form.id).queryKey, form);
    router.push(answerHref(id, forms[0]!.id, display));
  }

  function run(action: () => void, display?: IntakeAnswerDisplay) {
    const decide = (forms: IntakeForm[]) => {
      const due = forms.filter(isBefore);
      if (due.length === 0) return action();
      holdIntakeResume({ formIds: due.map((form) => form.id), action, display });
      return ask(due, display);
    };
    if (reads.every(({ data, isStale }) => data && !isStale)) return decide(open);
    // A saved answer may be days old, and a missing one is not "no questions".
    if (isAsking) return undefined;
    setAsking(true);
    return void Promise.all(queries.map((query) => client.fetchQuery({ ...query, retry: false })))
      .then(
        (answers) => navigation.isFocused() && decide(unanswered(answers)),
        (error: Error) => showToast(error),
      )
      .finally(() => setAsking(false));
  }

  // A payment may be confirmed long after its page was left.
  const afterPay = useIfHere()((path: string) => {
    const arrive = () => router.replace(toHref(path));
    // The form lies over the page that follows it, so that every way out of it leads there.
    if (afterForm) afterMove(arrive, () => ask([afterForm], { skip: true }));
    else arrive();
  });

  return {
    run,
    isAsking,
    askAfter: !!afterForm,
    afterPay,
    afterForm,
    next: open.find(isBefore) ?? afterForm,
  };
}
