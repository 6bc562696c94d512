/*
 * Draws the explanation, the save dialog and the photo sheet from the permission store, each while
 * its entry is set.
 */
import { Explainer } from './Explainer';
import { PhotoSheetView } from './PhotoSheetView';
import { usePermissionStore } from './permissionStore';
import { SaveDeniedDialog } from './SaveDeniedDialog';

export function PermissionWindows() {
  const { explain, saveDenied, photos } = usePermissionStore();
  const answer = (goOn: boolean) => {
    // Cleared before answering, so an explanation that the answer sets survives; this closure
    // still holds the old one.
    usePermissionStore.setState({ explain: null });
    explain?.answer(goOn);
  };
  return (
    <>
      {explain ? <Explainer kind={explain.kind} onAnswer={answer} /> : null}
      {saveDenied ? <SaveDeniedDialog instead={saveDenied.instead} /> : null}
      {photos ? <PhotoSheetView {...photos} /> : null}
    </>
  );
}
