/**
 * Small shared labels for closing, copying, countdown units, month steps and the member preview,
 * all of them fixed strings.
 */
export const uiKit = {
  close: 'Close',
  loading: 'Loading',
  copy: 'Copy',
  copied: 'Copied',
  share: 'Share',
  ended: 'Ended',
  units: { d: 'days', h: 'hrs', m: 'min', s: 'sec' },
  previewNote: 'You see this as a member does. Nothing is sent.',
  previewExit: 'Exit preview',
  pickTime: 'Pick a time',
  monthBefore: 'Month before',
  monthAfter: 'Next month',
};
