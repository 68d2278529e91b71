import { Coming } from '@/shell/Coming';

export default function PartnerServices() {
  return <Coming title="خدمات الفحص" />;
}
