export const me = {
  editProfile: 'Edit profile',
};
