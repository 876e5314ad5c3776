export * from './SeatSpeech';
export * from './Speech';
export * from './TalkBoard';
