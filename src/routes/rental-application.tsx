export { RentalApplicationScreen as default } from '@/rentals/RentalApplicationScreen';
