import { useQuery } from '@tanstack/react-query';
import { useRouter } from 'expo-router';
import { useEffect } from 'react';

import { ApiError } from '@/core/api/ApiError';
import { useCommunity } from '@/core/communities/useCommunity';
import { useStrings } from '@/core/locale/useStrings';
import { intakeFormQuery, myIntakeAnswerByIdQuery, myIntakeAnswerQuery } from '@/core/queries/intake';
import { useOpened } from '@/core/writes/useOpened';
import { ONE_COLUMN_MAX } from '@/kit/layout/windowKind';
import { Screen } from '@/kit/page/Screen';
import { EmptyState } from '@/kit/states/EmptyState';
import { ListState } from '@/kit/states/ListState';
import { SubTop } from '@/kit/top/SubTop';
import { goBack } from '@/shell/goBack';

import { AnswerForm } from './AnswerForm';
import { draftFrom, firstDraft } from './answers';
import { dropIntakeResume, type IntakeAnswerDisplay, intakeResumeFor } from './intakeResume';
import { useAfterMove } from './useAfterMove';
import { useChatBegins } from './useChatBegins';

interface IntakeAnswerScreenProps extends Pick<IntakeAnswerDisplay, 'skip' | 'step' | 'of'> {
  communityId: string;
  formId: string;
  orderId?: string;
  /** The answer to correct. */
  answerId?: string;
}

/** The page on which a member answers a form; a purchase that waits for it goes on afterwards. */
export function IntakeAnswerScreen(props: IntakeAnswerScreenProps) {
  const { communityId, formId, orderId, answerId = '', ...fromRoute } = props;
  const { intake, common } = useStrings();
  const router = useRouter();
  const afterMove = useAfterMove();
  const form = useQuery({ ...intakeFormQuery(communityId, formId), enabled: formId !== '' });
  // Who orders again finds what still holds of the last time.
  const latest = useQuery({
    ...myIntakeAnswerQuery(communityId, formId),
    enabled: formId !== '' && answerId === '',
  });
  const wrong = useOpened({ ...myIntakeAnswerByIdQuery(communityId, answerId), enabled: answerId !== '' });
  const isKnown = answerId ? wrong.data : !latest.isLoading;
  const community = useCommunity(communityId).data;
  useChatBegins(communityId, form.data?.ownerType === 'consult');
  // Only once the page is gone: who is asked about typed answers may stay, and the purchase still waits.
  useEffect(() => dropIntakeResume, []);

  const display = { ...fromRoute, ...intakeResumeFor(formId)?.display };
  const leave = () => goBack(router, { pathname: '/community/[id]', params: { id: communityId } });
  const goOn = () => {
    const resume = intakeResumeFor(formId);
    const following = resume?.formIds[resume.formIds.indexOf(formId) + 1];
    if (following) router.setParams({ formId: following });
    else if (resume) afterMove(leave, resume.action);
    else leave();
  };

  const top = (
    <SubTop
      title={display.crumb ?? community?.name}
      subtitle={display.step && display.of ? intake.answer.stepOf(display.step, display.of) : null}
      line={false}
      maxWidth={ONE_COLUMN_MAX}
      onBack={leave}
    />
  );
  const isGone = formId === '' || (form.error instanceof ApiError && form.error.status === 404);
  if (form.data && !isGone && isKnown) {
    const isLast = (intakeResumeFor(formId)?.formIds.at(-1) ?? formId) === formId;
    const sendLabel = intakeResumeFor(formId)
      ? (isLast && display.next) || intake.answer.goOn
      : intake.answer.send;
    // Whoever corrects a word sends no file again that they have deleted.
    const deleted = (answerId && wrong.data?.items.filter((item) => item.deleted)) || [];
    const fields = form.data.fields.map((field) =>
      deleted.some(({ key }) => key === field.key) ? { ...field, required: false } : field,
    );
    return (
      <AnswerForm
        key={formId}
        communityId={communityId}
        form={{ ...form.data, fields }}
        orderId={orderId}
        top={top}
        title={display.title ?? form.data.title}
        word={display.word}
        sendLabel={sendLabel}
        last={answerId ? draftFrom(form.data.fields, wrong.data) : firstDraft(form.data, latest.data)}
        onSent={goOn}
        onSkip={display.skip ? leave : undefined}
      />
    );
  }
  return (
    <Screen bar={top}>
      {isGone ? (
        <EmptyState
          icon="clipboard"
          title={intake.answer.gone}
          body={intake.answer.goneBody}
          action={common.back}
          actionVariant="secondary"
          onAction={leave}
        />
      ) : (
        <ListState query={form.data ? wrong : form} />
      )}
    </Screen>
  );
}
