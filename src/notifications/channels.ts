/*
 * Defines the phone's notification channels and picks one, with its sound, for a notification. The
 * ids link the two halves: `channelAndSound` returns an id, and `ensureChannels` creates the
 * channels under the same ids. Android shows a notification only on a channel that exists, so
 * creation has to come first.
 */
import { BRAND_NAVY } from '@/kit/look/brandShapes';
import { notifications } from '@/platform/notifications';
import type { NoticeChannel } from '@/platform/notifications/types';

/**
 * Android fixes a channel's sound when it's created, so a new sound under an old id doesn't reach
 * phones that already have the channel.
 */
export const CHANNEL_MESSAGES = 'tavrio-messages';
export const CHANNEL_ALERTS = 'tavrio-alerts';
export const CHANNEL_QUIET = 'tavrio-quiet';
/** Indexed by the priority of an inbox entry: 0 is urgent, 4 is news. */
export const PRIORITY_CHANNELS = [
  'tavrio-critical',
  'tavrio-orders',
  'tavrio-activity',
  'tavrio-discovery',
  'tavrio-news',
] as const;

const SOUND_MESSAGE = 'tavrio_message.wav';
const SOUND_ALERT = 'tavrio_notify.wav';

export interface ChannelAndSound {
  channel: string;
  /** Undefined on a silent channel. */
  sound?: string;
}

/** Returns a notification's channel and sound. Messages have their own, whatever their `priority`. */
export function channelAndSound(
  kind?: string | null,
  silent = false,
  priority?: unknown,
): ChannelAndSound {
  // Comes first, so silence wins even over messages.
  if (silent) return { channel: CHANNEL_QUIET };
  if (kind === 'messages' || kind === 'message') {
    return { channel: CHANNEL_MESSAGES, sound: SOUND_MESSAGE };
  }
  // `priority` is unchecked input: the text '1' or the number 7 gives undefined here, and the
  // alerts channel is used.
  const channel = typeof priority === 'number' ? PRIORITY_CHANNELS[priority] : undefined;
  if (!channel) return { channel: CHANNEL_ALERTS, sound: SOUND_ALERT };
  // Priority 1 gives 'tavrio-orders' with the alert sound, priority 3 only 'tavrio-discovery'. The
  // limit must match the channels below that are soundless.
  return (priority as number) <= 2 ? { channel, sound: SOUND_ALERT } : { channel };
}

/**
 * Calls made while the channels are being created share this promise.
 */
let creation: Promise<void> | undefined;

/** Creates the notification channels once. After a failure the next call tries again. */
export function ensureChannels(): Promise<void> {
  creation ??= createChannels().catch((failure: unknown) => {
    // Cleared before the error goes on, so the present callers see the failure and a later call
    // starts afresh.
    creation = undefined;
    throw failure;
  });
  return creation;
}

async function createChannels(): Promise<void> {
  // Creates one at a time and stops at the first failure; another attempt begins again with the
  // first channel.
  for (const channel of CHANNELS) await notifications.createChannel(channel);
}

const common = { lightColor: BRAND_NAVY, badge: true };
const audible = { ...common, sound: SOUND_ALERT, vibration: [0, 220] };
const soundless = { ...common, sound: null, vibration: null };

/**
 * Assigned by position, so reordering `PRIORITY_CHANNELS` would give these names, and the settings
 * below, to other ids.
 */
const [CRITICAL, ORDERS, ACTIVITY, DISCOVERY, NEWS] = PRIORITY_CHANNELS;

/** The phone's settings show these names and descriptions. */
const CHANNELS: readonly NoticeChannel[] = [
  {
    id: CHANNEL_MESSAGES,
    name: 'الرسائل',
    description: 'رسائل المحادثات وعروض الأسعار',
    importance: 'high',
    ...common,
    sound: SOUND_MESSAGE,
    vibration: [0, 160, 110, 160],
  },
  {
    id: CHANNEL_ALERTS,
    name: 'الإشعارات',
    description: 'إعلاناتك، التقييمات، المتابعون، تنبيهات الأسعار والطلبات',
    importance: 'high',
    ...audible,
  },
  {
    id: CRITICAL,
    name: 'تنبيهات عاجلة',
    description: 'الأمان وقرارات المراجعة والمدفوعات المتعثرة — تصل حتى في ساعات الهدوء',
    importance: 'high',
    ...audible,
  },
  {
    id: ORDERS,
    name: 'الطلبات والعروض',
    description: 'تحديثات الطلبات والمدفوعات وعروض الأسعار',
    importance: 'high',
    ...audible,
  },
  {
    id: ACTIVITY,
    name: 'نشاط إعلاناتي',
    description: 'التعليقات والحفظ والمتابعون وانتهاء الإعلانات',
    importance: 'default',
    ...audible,
  },
  {
    id: DISCOVERY,
    name: 'تنبيهات البحث والأسعار',
    description: 'نتائج البحث المحفوظ وانخفاض الأسعار',
    importance: 'low',
    ...soundless,
  },
  {
    id: NEWS,
    name: 'أخبار وعروض تافريو',
    description: 'رسائل تافريو العامة والعروض',
    importance: 'low',
    ...soundless,
  },
  { id: CHANNEL_QUIET, name: 'تذكيرات صامتة', importance: 'low', sound: null },
];
