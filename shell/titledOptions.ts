import type { Strings } from '@/strings/Strings';

import type { StackOptions } from './stackOptions';

type TitleTexts = Pick<Strings, 'modq' | 'manageTab' | 'market'>;

/** The title of the few screens that have it from their route. */
export function routeTitle(routeName: string, { modq, manageTab, market }: TitleTexts) {
  switch (routeName) {
    case 'moderation-queue':
    case 'moderation':
      return modq.title;
    case 'manage':
      return manageTab.allTools;
    case 'market/manage/index':
      return market.title;
    default:
      return '';
  }
}

export const titledOptions =
  (options: StackOptions, strings: TitleTexts) =>
  ({ route }: { route: { name: string } }) => ({ ...options, title: routeTitle(route.name, strings) });
