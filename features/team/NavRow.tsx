import { Row } from '@/kit/rows/Row';

interface NavRowProps {
  title: string;
  meta?: string;
  onPress: () => void;
  /** Fetches ahead what the press will show. */
  onPressIn?: () => void;
}

export const NavRow = (row: NavRowProps) => <Row chevron wrap={Boolean(row.meta)} {...row} />;
