export const consult = {
  done: 'Done',
};
