import { Children, isValidElement, type ReactNode } from 'react';

type AnyProps = Record<string, unknown> & { children?: ReactNode };

/** The words of what is drawn, for a control that stands beside them and must name itself. */
export function wordsIn(node: ReactNode): string {
  return Children.toArray(node)
    .map((child) => {
      if (!isValidElement<AnyProps>(child)) return String(child);
      const { text, label, title, children } = child.props;
      const own = [text, label, title].find((words) => typeof words === 'string');
      return typeof own === 'string' ? own : wordsIn(children);
    })
    .filter(Boolean)
    .join(' ');
}

const isHandler = ([name, value]: [string, unknown]) =>
  typeof value === 'function' && /^on(?!Layout|Load|Error|Display)[A-Z]/.test(name);

/** Whether something in there answers presses of its own. */
export const holdsControl = (node: ReactNode): boolean =>
  Children.toArray(node).some(
    (child) =>
      isValidElement<AnyProps>(child) &&
      (Object.entries(child.props).some(isHandler) || holdsControl(child.props.children)),
  );
