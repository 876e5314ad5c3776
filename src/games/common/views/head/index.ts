export * from './floatCharm';
export * from './HeadView';
export * from './headLooks';
export * from './TableHead';
