export { EmployerScreen as default } from '@/specialists/employer/EmployerScreen';
