export { VerificationScreen as default } from '@/studio/verification/VerificationScreen';
