export const consultStaff = {
  nameAndBirth: 'Name and birth',
  asked: (name: string | null) => (name ? `${name} asks` : 'The question'),
};
