/*
 * Lists pictures of a person's own pages: profile, settings, privacy, data and account deletion. A
 * helper pairs a route with a person, the member unless another is named, so that one address can
 * show different states. For example, the deletion page is blocked for the member but open to the
 * newcomer.
 */
import type { Picture, Pictures } from '../lib/picture';

const page = (route: string, as: Picture['as'] = 'member'): Picture => ({ route, as });

/**
 * Scrolls to the sign-out button, so the lower part of a long page comes into view. The button is
 * not pressed, which would end the session.
 */
const atItsEnd = (as: Picture['as']): Picture => ({
  ...page('/me', as),
  act: (browser) => browser.getByRole('button', { name: /Sign out|साइन आउट/ }).scrollIntoViewIfNeeded(),
});

export const pictures: Pictures = {
  'self, its settings': atItsEnd('member'),
  'self, a member': page('/me'),
  'self, a creator': page('/me', 'creator'),
  'self, a moderator': page('/me', 'moderator'),
  'self, language': page('/language'),
  'self, appearance': page('/appearance'),
  'self, privacy': page('/privacy'),
  'self, app lock': page('/app-lock'),
  'self, AI': page('/ai-in-zelmora'),
  'self, deletion': page('/delete-account', 'newcomer'),
  'self, deletion blocked': page('/delete-account'),
  'self, what blocks': page('/delete-blockers'),
  'self, designs': page('/gallery?section=MeDesigns', 'creator'),
  'self, devices': page('/devices', 'creator'),
  'self, my data': page('/my-data'),
  'self, change phone': page('/change-phone'),
  'self, storage': page('/storage'),
  'self, app settings': page('/growth/settings', 'creator'),
  'self, tools from the app’s settings': {
    ...page('/growth/settings', 'creator'),
    // Several rows may carry a Manage button, so the last is taken; the dialog must be visible
    // before the step ends.
    act: async (browser) => {
      await browser
        .getByRole('button', { name: /^(Manage|मैनेज)$/ })
        .last()
        .click();
      await browser.getByRole('dialog').waitFor();
    },
  },
  'self, saved': page('/saved', 'moderator'),
  'self, nothing saved': page('/saved'),
  'self, communities': page('/my-communities', 'creator'),
  'self, joined communities': page('/my-communities'),
  'self, profile': page('/profile'),
  'self, profile of a creator': page('/profile', 'creator'),
};
