export { PasswordScreen as default } from '@/account/security/PasswordScreen';
