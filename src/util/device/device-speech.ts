/** The phone's speech recogniser. */
export const deviceSpeech = {
  async isAllowed(): Promise<boolean> {
    const { SpeechRecognition } = await import('@capgo/capacitor-speech-recognition');
    return (await SpeechRecognition.checkPermissions()).speechRecognition === 'granted';
  },

  async askForPermission(): Promise<void> {
    const { SpeechRecognition } = await import('@capgo/capacitor-speech-recognition');
    await SpeechRecognition.requestPermissions();
  },

  /** What was said until the phone or `stop` ended it, the most likely reading first. */
  async listen(language: string): Promise<readonly string[]> {
    const { SpeechRecognition } = await import('@capgo/capacitor-speech-recognition');
    let heard: readonly string[] = [];
    let end!: () => void;
    const ended = new Promise<void>((resolve) => (end = resolve));
    const listeners = await Promise.all([
      SpeechRecognition.addListener('partialResults', ({ matches = [] }) => (heard = matches)),
      SpeechRecognition.addListener('listeningState', ({ status }) => {
        if (status === 'stopped') end();
      }),
    ]);
    try {
      // An iPhone that is told to stop hands over the partial results only.
      await SpeechRecognition.start({ language, partialResults: true });
      await ended;
      return heard;
    } finally {
      for (const listener of listeners) void listener.remove();
    }
  },

  async stop(): Promise<void> {
    const { SpeechRecognition } = await import('@capgo/capacitor-speech-recognition');
    await SpeechRecognition.stop();
  },
};
