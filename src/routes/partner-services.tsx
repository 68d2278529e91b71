export { PartnerServicesScreen as default } from '@/partners/PartnerServicesScreen';
