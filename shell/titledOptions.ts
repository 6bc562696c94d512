import type { Strings } from '@/strings/Strings';

import type { StackOptions } from './stackOptions';

type TitleTexts = Pick<Strings, 'routeTitles'>;

/** The title of the few screens that have it from their route. */
export function routeTitle(routeName: string, strings: TitleTexts) {
  switch (routeName) {
    case 'moderation-queue':
    case 'moderation':
      return strings.routeTitles.moderation;
    case 'manage':
      return strings.routeTitles.manage;
    case 'market/manage/index':
      return strings.routeTitles.market;
    default:
      return '';
  }
}

export const titledOptions =
  (options: StackOptions, strings: TitleTexts) =>
  ({ route }: { route: { name: string } }) => ({ ...options, title: routeTitle(route.name, strings) });
