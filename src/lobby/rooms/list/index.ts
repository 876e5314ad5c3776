export * from './RoomCard';
export * from './RoomsPage';
export * from './roomItem';
export * from './roomItem_DVSK';
export * from './roomList';
export * from './roomList_DVSK';
