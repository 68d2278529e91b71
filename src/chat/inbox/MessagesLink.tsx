import { Redirect } from 'expo-router';

/** Where other screens send people who want to see their messages. */
export const MessagesLink = () => <Redirect href="/(tabs)/inbox" />;
