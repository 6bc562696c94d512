/*
 * Tells the creator how a save ended. Failures become a toast whose text comes from
 * `saveErrorText`, except when someone else changed the same thing, which opens a dialog; drafts
 * get a toast of their own.
 */
import { reasonOf } from '@/core/api/errorText';
import { isUnclear } from '@/core/api/isUnclear';
import { activeLocale } from '@/core/locale/activeLocale';
import { showDialog } from '@/core/overlays/dialogs';
import { ChangedMeanwhile } from '@/core/writes/othersFirst';
import { showToast } from '@/kit/dialogs/showToast';
import { type Strings, stringsFor } from '@/strings/stringsFor';

type Forms = Strings['forms'];

/** The platform's own reason, where it gave one. */
export const saveErrorText = (error: unknown, forms: Forms) =>
  (isUnclear(error) ? null : reasonOf(error)) ?? forms.saveFailed;

/**
 * The check for `ChangedMeanwhile` comes first, as that case shows what stands now and can only be
 * closed. `retry` is not offered there. In the toast the button appears only if the caller passed
 * `retry`.
 */
export function reportSaveFailure(error: unknown, forms: Forms, retry?: () => void) {
  if (error instanceof ChangedMeanwhile)
    return showDialog({
      title: forms.changedMeanwhile,
      message: `${forms.standsNow}: ${error.stands}`,
      buttons: [{ label: stringsFor(activeLocale()).uiKit.close }],
    });
  return showToast(saveErrorText(error, forms), {
    icon: 'alert',
    tone: 'failed',
    action: retry && { label: forms.tryAgain, run: retry },
  });
}

/** `held`: its prices wait on this phone until the creator is verified. */
export const showDraftSaved = (forms: Forms, openList?: () => void, held = false) =>
  showToast(forms.draftSaved, {
    icon: 'check',
    sub: held ? forms.verifySheet.keptForDraft : undefined,
    action: openList && { label: forms.viewDrafts, run: openList },
  });
