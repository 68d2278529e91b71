// Background work first: the system may start it in a process that never draws a screen.
import '@/notifications/task';
import '@/shell/warmUp';
import 'expo-router/entry';
