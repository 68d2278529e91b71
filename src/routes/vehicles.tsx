export { VehiclesScreen as default } from '@/specialists/vehicles/VehiclesScreen';
