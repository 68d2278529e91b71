export { LocationSetupScreen as default } from '@/browse/LocationSetupScreen';
