/** The phone's speech recogniser. */
export const deviceSpeech = {
  async isAllowed(): Promise<boolean> {
    const { SpeechRecognition } = await import('@capacitor-community/speech-recognition');
    return (await SpeechRecognition.checkPermissions()).speechRecognition === 'granted';
  },

  async askForPermission(): Promise<void> {
    const { SpeechRecognition } = await import('@capacitor-community/speech-recognition');
    await SpeechRecognition.requestPermissions();
  },

  /** What was said, the most likely reading first. */
  async listen(language: string): Promise<readonly string[]> {
    const { SpeechRecognition } = await import('@capacitor-community/speech-recognition');
    const { matches = [] } = await SpeechRecognition.start({ language, popup: false });
    return matches;
  },

  async stop(): Promise<void> {
    const { SpeechRecognition } = await import('@capacitor-community/speech-recognition');
    await SpeechRecognition.stop();
  },
};
