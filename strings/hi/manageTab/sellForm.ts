import type { sellForm as en } from '@/strings/en/manageTab/sellForm';

export const sellForm: typeof en = {
  checkedTitle: (good, of) => `${of} में से ${good} जुड़ सकते हैं`,
  importedTitle: (added, of) => `${of} में से ${added} जुड़े`,
  importedSub: (bad, file) =>
    [bad > 0 && `${bad} ${bad === 1 ? 'लाइन छूटी' : 'लाइनें छूटीं'}`, file].filter(Boolean).join(' · '),
  rowN: (row) => `लाइन ${row}`,
  badRows: 'ये लाइनें सेव करें',
  add: (count) => `${count} सवाल जोड़ें`,
  done: 'हो गया',
};
