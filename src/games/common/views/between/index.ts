export * from './AdviceWindow';
export * from './DownUpLayer';
export * from './ResultActivity';
export * from './RoomNotice';
export * from './StartLimit';
