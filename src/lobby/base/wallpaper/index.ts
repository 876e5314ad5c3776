export * from './MovingWallpaper';
