export { IdentityScreen as default } from '@/account/identity/IdentityScreen';
