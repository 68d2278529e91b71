import { pauseVoices } from '../voicePlayer';
import type { Microphone } from './types';

export const microphone: Microphone = {
  async askPermission() {
    try {
      letGo(await listen());
      return true;
    } catch (failure) {
      if (failure instanceof DOMException && failure.name === 'NotAllowedError') return false;
      throw failure;
    }
  },
  async record() {
    pauseVoices();
    const stream = await listen();
    const recorder = new MediaRecorder(stream);
    const parts: Blob[] = [];
    recorder.addEventListener('dataavailable', ({ data }) => parts.push(data));
    const ended = new Promise((done) => recorder.addEventListener('stop', done));
    const began = Date.now();
    recorder.start();
    return {
      elapsed: () => Date.now() - began,
      async stop() {
        // The recorder stops by itself when the microphone is unplugged.
        if (recorder.state !== 'inactive') recorder.stop();
        await ended;
        letGo(stream);
        const sound = new Blob(parts, { type: recorder.mimeType });
        return sound.size ? URL.createObjectURL(sound) : null;
      },
    };
  },
};

const listen = () => navigator.mediaDevices.getUserMedia({ audio: true });

function letGo(stream: MediaStream): void {
  for (const track of stream.getTracks()) track.stop();
}
