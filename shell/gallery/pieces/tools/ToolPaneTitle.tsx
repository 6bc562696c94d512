import { useCurrent } from '@/core/communities/useCurrent';
import { useStrings } from '@/core/locale/useStrings';
import { BarTitle } from '@/kit/top/BarTitle';

import { useToolCrumb } from '../../../tools/useCrumb';

interface ToolPaneTitleProps {
  title: string;
  /** Shown under the title when there is no community, or for pages of the person's own. */
  path: string;
  context?: 'studio' | 'hub' | 'own';
}

/** The title of a tool in a top bar, with where it sits. */
export function ToolPaneTitle({ title, path, context = 'studio' }: ToolPaneTitleProps) {
  const { commerce, studio } = useStrings();
  const { current } = useCurrent();
  const toolCrumb = useToolCrumb();
  const crumbs = {
    own: () => path,
    hub: (name: string) => commerce.hubCrumb(name),
    studio: (name: string) => toolCrumb ?? studio.crumb(name),
  };
  return <BarTitle title={title} subtitle={current ? crumbs[context](current.name) : path} />;
}
