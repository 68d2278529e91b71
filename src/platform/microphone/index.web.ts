/*
 * Records sound in the browser with MediaRecorder. `record` returns an object that holds the
 * stream, the recorder and the collected parts, and its `stop` joins them into one blob address.
 */
import { pauseVoices } from '../voicePlayer';
import type { Microphone } from './types';

export const microphone: Microphone = {
  async askPermission() {
    try {
      // Opening the microphone is what makes the browser ask, so the stream is released at once.
      release(await openMicrophone());
      return true;
    } catch (failure) {
      if (failure instanceof DOMException && failure.name === 'NotAllowedError') return false;
      throw failure;
    }
  },
  async record() {
    pauseVoices();
    const stream = await openMicrophone();
    const recorder = new MediaRecorder(stream);
    const parts: Blob[] = [];
    recorder.addEventListener('dataavailable', ({ data }) => parts.push(data));
    // Listens from the beginning, so that `stop` also resolves if the recorder has already ended
    // by itself.
    const stopEvent = new Promise((resolve) => recorder.addEventListener('stop', resolve));
    const startTime = Date.now();
    recorder.start();
    return {
      elapsed: () => Date.now() - startTime,
      async stop() {
        // The recorder stops by itself when the microphone is unplugged.
        if (recorder.state !== 'inactive') recorder.stop();
        // The last `dataavailable` comes before this event, so `parts` is complete afterwards.
        await stopEvent;
        release(stream);
        const sound = new Blob(parts, { type: recorder.mimeType });
        return sound.size ? URL.createObjectURL(sound) : null;
      },
    };
  },
};

const openMicrophone = () => navigator.mediaDevices.getUserMedia({ audio: true });

function release(stream: MediaStream): void {
  for (const track of stream.getTracks()) track.stop();
}
