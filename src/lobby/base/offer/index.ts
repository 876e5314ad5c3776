export * from './BuyButton';
export * from './marks';
export * from './motion';
export * from './offerView';
export * from './Poster';
export * from './Prizes';
export * from './Purses';
export * from './shopArt';
