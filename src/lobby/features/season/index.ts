export * from './entries';
export { passRuns } from './pass/records';
export * from './pass/rivEvivEdavController';
export * from './pass/rivEvivEdavData';
export * from './treasure/treasureController';
export * from './treasure/treasureData';
