export { PrivacyScreen as default } from '@/account/privacy/PrivacyScreen';
