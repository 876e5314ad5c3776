export * from './PlainTableScene';
