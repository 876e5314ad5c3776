export * from './ReplayBar';
