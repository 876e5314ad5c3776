export * from './dealing';
export * from './playing';
export * from './privateRooms';
export * from './results';
export * from './setUp';
export * from './talkAndProps';
