import {
  Children,
  cloneElement,
  Fragment,
  isValidElement,
  type PropsWithChildren,
  type ReactNode,
} from 'react';

import { takesParentGap } from './purposeBlocks';

/** Tells the headings among the children, also those in groups, how far apart their container sets them. */
export const withParentGap = (children: ReactNode, parentGap: number): ReactNode[] =>
  Children.toArray(children).map((child) => {
    if (takesParentGap(child)) return cloneElement(child, { parentGap });
    if (isValidElement<PropsWithChildren>(child) && child.type === Fragment) {
      return cloneElement(child, undefined, ...withParentGap(child.props.children, parentGap));
    }
    return child;
  });
