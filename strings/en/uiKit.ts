export const uiKit = {
  close: 'Close',
  copy: 'Copy',
  copied: 'Copied',
  share: 'Share',
  ended: 'Ended',
  units: { d: 'days', h: 'hrs', m: 'min', s: 'sec' },
};
