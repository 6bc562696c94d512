export interface Breadcrumb {
  category: string;
  message: string;
  level: 'info' | 'warning' | 'error';
}

/** What happened before an error. No reporting service is set up. */
export const trail = { add: (_crumb: Breadcrumb) => undefined as void };

export const breadcrumb = (crumb: Breadcrumb) => trail.add(crumb);
