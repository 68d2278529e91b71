export { LocationSetupScreen as default } from '@/browse/place/LocationSetupScreen';
