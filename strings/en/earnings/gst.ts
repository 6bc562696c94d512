/** The creator's own GST number. */
export const gst = {
  label: 'GST number',
  hint: 'It stands on the invoices of what you sell. Leave it empty if you have none.',
  state: (code: string) => `State code ${code}`,
  wrong: 'This does not look like a GST number. It has 15 letters and digits.',
  save: 'Save GST number',
  saved: 'GST number saved',
  removed: 'GST number removed',
};
