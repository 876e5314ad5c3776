export * from './DoubleCard';
export * from './DoubleCardButton';
