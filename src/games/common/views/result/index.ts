export * from './PropTip';
export * from './resultArt';
export * from './Sky';
export * from './TipBubble';
