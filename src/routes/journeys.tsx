export { JourneysScreen as default } from '@/journeys/JourneysScreen';
