import type { Strings } from '@/strings/Strings';

import type { StackOptions } from './stackOptions';

type TitleTexts = Pick<Strings, 'modq' | 'manageTab' | 'market'>;

/** The title of the few screens that have it from their route. Their texts are there when they are. */
export function routeTitle(routeName: string, strings: TitleTexts) {
  switch (routeName) {
    case 'moderation-queue':
    case 'moderation':
      return strings.modq.title;
    case 'manage':
      return strings.manageTab.allTools;
    case 'market/manage/index':
      return strings.market.title;
    default:
      return '';
  }
}

export const titledOptions =
  (options: StackOptions, strings: TitleTexts) =>
  ({ route }: { route: { name: string } }) => ({ ...options, title: routeTitle(route.name, strings) });
