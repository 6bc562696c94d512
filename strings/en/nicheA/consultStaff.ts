/**
 * Staff-side wording for a consult; without a name, the question gets a neutral heading.
 */
export const consultStaff = {
  missedTag: 'Paid back',
  nameAndBirth: 'Name and birth',
  asked: (name: string | null) => (name ? `${name} asks` : 'The question'),
};
