import './skeletons';

export * from './arrange';
export * from './art';
export * from './Button';
export * from './choices';
export * from './Dialog';
export * from './LinkRow';
export * from './marks';
export * from './Page';
export * from './Piece';
export * from './people';
export * from './Rewards';
export * from './rows';
export * from './ScrollBox';
export * from './Spinner';
export * from './Tabs';
export * from './Text';
export * from './textStyles';
