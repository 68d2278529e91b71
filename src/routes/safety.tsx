export { SafetyScreen as default } from '@/support/safety/SafetyScreen';
