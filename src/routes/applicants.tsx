export { ApplicantsScreen as default } from '@/specialists/applicants/ApplicantsScreen';
