import practice from '../settings/practice.json';

/** The settings of the client under test: the page brings the addresses of its test's own servers. */
const settings: typeof practice = (globalThis as { testSettings?: typeof practice }).testSettings ?? practice;

export default settings;
