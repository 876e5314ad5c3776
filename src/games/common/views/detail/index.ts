export * from './DetailCard';
