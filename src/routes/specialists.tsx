export { SpecialistsScreen as default } from '@/specialists/SpecialistsScreen';
