/** The file under `settings/` that holds the addresses and keys of this build. */
export const settingsName = process.env.SETTINGS ?? 'practice';

/** Only a build for the local servers has stand-in hosts, simulated payments, the inspector and the demo. */
export const isPractice = settingsName === 'practice';
