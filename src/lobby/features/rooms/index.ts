export { lobbyRoomController } from './controllers/lobbyRoomController';
export { roomController } from './controllers/roomController';
export * from './entry/gameEntry';
export * from './list/contestRooms';
export * from './private/friendsEntry';
export * from './quickStart/chooseRoom';
export * from './quickStart/quickStartText';
