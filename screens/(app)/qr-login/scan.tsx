import { QrApproveScreen } from '@/auth/qr/QrApproveScreen';

export default function QrApproveRoute() {
  return <QrApproveScreen />;
}
