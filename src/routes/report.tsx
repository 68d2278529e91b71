export { ReportScreen as default } from '@/support/report/ReportScreen';
