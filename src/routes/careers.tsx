export { CareersScreen as default } from '@/careers/CareersScreen';
