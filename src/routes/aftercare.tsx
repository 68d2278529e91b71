export { AftercareScreen as default } from '@/support/aftercare/AftercareScreen';
