import practice from '../../settings/practice.json';

/** The settings of a practice build. A page may bring its own, as a test's does with the addresses of its servers. */
const settings = (globalThis as { practiceSettings?: typeof practice }).practiceSettings ?? practice;

export default settings;
