export { TwoFactorScreen as default } from '@/account/security/TwoFactorScreen';
