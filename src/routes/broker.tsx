export { BrokerScreen as default } from '@/specialists/broker/BrokerScreen';
