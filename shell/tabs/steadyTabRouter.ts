import { extendRouterActions, isActionHandled, RouterActionHandling, TabRouter } from 'expo-router';

/**
 * A tab that is drawn ahead is one like the others. The router would mark it until its first press, and then give it
 * other functions: all of its page would be drawn anew before it is shown.
 */
export const SteadyTabRouter = extendRouterActions(TabRouter, (state, action, { baseRouter }) => {
  const result = action.type === 'PRELOAD' && baseRouter.getStateForAction(state, action);
  if (!result || !isActionHandled(result)) return RouterActionHandling.Delegate;
  const routes = result.state.routes.map((route) => {
    const { isPreloaded, ...steady } = route;
    return isPreloaded ? steady : route;
  });
  return { ...result, state: { ...result.state, routes } };
});
