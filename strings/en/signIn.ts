/**
 * Fixed labels for signing in with a phone number and password.
 */
export const signIn = {
  title: 'Sign in',
  phone: 'Phone number',
  password: 'Password',
  go: 'Sign in',
};
