export { EmailRecoveryScreen as default } from '@/account/signIn/EmailRecoveryScreen';
