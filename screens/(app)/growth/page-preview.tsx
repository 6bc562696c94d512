import { PagePreview } from '@/features/growth/link-page/PagePreview';

export default function PagePreviewRoute() {
  return <PagePreview />;
}
