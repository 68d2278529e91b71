import { requireNativeModule } from 'expo';
import {
  RecordingPresets,
  requestRecordingPermissionsAsync,
  setAudioModeAsync,
  type AudioRecorder,
  type NativeAudioModule,
} from 'expo-audio';
import { activateKeepAwakeAsync, deactivateKeepAwake } from 'expo-keep-awake';

import { pauseVoices } from '../voicePlayer';
import type { Microphone } from './types';

export const microphone: Microphone = {
  askPermission: async () => (await requestRecordingPermissionsAsync()).granted,
  async record() {
    const { AudioRecorder: Recorder } = requireNativeModule<NativeAudioModule>('ExpoAudio');
    const { android, ios: _ios, web: _web, ...common } = RecordingPresets.HIGH_QUALITY!;
    const recorder = new Recorder({ ...common, ...android, ...SPEECH_QUALITY });
    // Otherwise a voice note that is playing would be recorded, too.
    pauseVoices();
    try {
      await allowRecording(true);
      // The recording would end if the screen turned off.
      await activateKeepAwakeAsync().catch(() => undefined);
      await recorder.prepareToRecordAsync();
      recorder.record();
    } catch (failure) {
      await release(recorder);
      throw failure;
    }
    return {
      elapsed: () => recorder.currentTime * 1000,
      async stop() {
        try {
          // The library's type lacks this result. `url` is missing if too little was recorded.
          const result = (await recorder.stop()) as { url?: string } | undefined;
          return result?.url ?? null;
        } finally {
          await release(recorder);
        }
      },
    };
  },
};

/** The preset is meant for music. Speech needs only a third of its data. */
const SPEECH_QUALITY = { numberOfChannels: 1, bitRate: 48_000 };

async function release(recorder: AudioRecorder): Promise<void> {
  recorder.release();
  await deactivateKeepAwake().catch(() => undefined);
  await allowRecording(false).catch(() => undefined);
}

const allowRecording = (allowsRecording: boolean) =>
  setAudioModeAsync({
    allowsRecording,
    playsInSilentMode: true,
    // Pauses other apps' music while a voice note plays.
    interruptionMode: 'doNotMix',
    shouldPlayInBackground: false,
    shouldRouteThroughEarpiece: false,
  });
