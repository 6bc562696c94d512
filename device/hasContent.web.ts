/** Whether the page has something to look at: a screen's code may still be on its way. */
export const hasContent = () => {
  const root = document.getElementById('root');
  return Boolean(root?.textContent || root?.querySelector('img, svg'));
};
