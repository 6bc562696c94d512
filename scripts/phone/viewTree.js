const WINDOW = { x: 0, y: 0, width: 390, height: 844 };
const ROW = [0, 0, 100, 40, 10, 100];
const nothing = () => undefined;

/** The phone's side of React Native's renderer: it keeps the drawn views, and says that they were laid out. */
exports.viewTree = (note) => {
  let roots = [];
  let send = nothing;
  const laidOut = new Set();

  function* all(views = roots, above = null) {
    for (const view of views) {
      yield [view, above];
      yield* all(view.children, view);
    }
  }
  const find = (test) => [...all()].findLast(([view]) => test(view))?.[0];
  const textOf = (view) =>
    view.props.text ?? view.children.map(textOf).join(' ').replaceAll(/\s+/g, ' ').trim();
  const tellView = (view, event, data) => send(view.handle, event, { target: view.tag, ...data });

  function layOut() {
    for (const [view] of all()) {
      if (laidOut.has(view.tag)) continue;
      laidOut.add(view.tag);
      try {
        if (view.props.onLayout) tellView(view, 'topLayout', { layout: WINDOW });
        if (view.name === 'RNCSafeAreaProvider')
          tellView(view, 'topInsetsChange', {
            insets: { top: 24, right: 0, bottom: 24, left: 0 },
            frame: WINDOW,
          });
        if (view.name === 'RNSScreen') tellView(view, 'topAppear', {});
      } catch (error) {
        note(error);
      }
    }
  }

  const changed = (view, change) => ({ ...view, children: [...view.children], ...change });
  const withProps = (view, props) => ({ ...view.props, ...props });
  const manager = {
    createNode: (tag, name, _root, props, handle) => ({
      tag,
      name,
      handle,
      props: { ...props },
      children: [],
    }),
    cloneNodeWithNewChildren: (view, children = []) => changed(view, { children }),
    cloneNodeWithNewProps: (view, props) => changed(view, { props: withProps(view, props) }),
    cloneNodeWithNewChildrenAndProps: (view, ...given) => {
      const [children, props] = Array.isArray(given[0]) ? given : [[], given[0]];
      return changed(view, { children: [...children], props: withProps(view, props) });
    },
    createChildSet: () => [],
    appendChild: (view, child) => {
      view.children.push(child);
      return view;
    },
    appendChildToSet: (set, child) => void set.push(child),
    completeRoot: (_root, set) => {
      roots = set;
      setTimeout(layOut);
    },
    registerEventHandler: (handler) => {
      send = handler;
    },
    measure: (_view, done) => done(...ROW),
    measureInWindow: (_view, done) => done(10, 100, 100, 40),
    measureLayout: (_view, _other, _fail, done) => done(0, 0, 100, 40),
    setIsJSResponder: nothing,
    sendAccessibilityEvent: nothing,
    setNativeProps: nothing,
    dispatchCommand: nothing,
    unstable_DefaultEventPriority: 32,
    unstable_DiscreteEventPriority: 2,
    unstable_ContinuousEventPriority: 8,
    unstable_IdleEventPriority: 268_435_456,
    unstable_getCurrentEventPriority: () => 32,
  };
  const around = (view) => [...all()].find(([each]) => each.tag === view.tag)?.[1] ?? null;
  const isOff = (view) => view !== null && (view.props.accessibilityState?.disabled || isOff(around(view)));
  return {
    manager,
    send: tellView,
    text: () => roots.map(textOf).join('\n'),
    textOf,
    /** The newest view that is called so, or says so, and can be pressed: what lies on top was drawn last. */
    named(label) {
      const named = find(
        (view) => view.name !== 'RCTRawText' && (view.props.accessibilityLabel ?? textOf(view)) === label,
      );
      return named && !isOff(named) ? named : null;
    },
    field: (label) =>
      find((view) => view.name.includes('TextInput') && view.props.accessibilityLabel === label),
    around,
  };
};
