export { app } from './app';
export * from './assets';
export { audio, type PlayOptions } from './audio';
export { bindings, type Change } from './binding';
export { changes, Dirty } from './changes';
export { clone } from './clone';
export { Component, type ComponentClass, type Settable } from './component';
export { type BindingOwner, EventTable } from './events';
export * from './geometry';
export { after, cancelTimer, every, loop, type Phase } from './loop';
export { type Clip, type EngineEvents, Node, NodeEvent, type NodeHandler, type Picture } from './node';
export * from './ports';
export * from './prefab';
export { classByName, nameOfClass, registerClasses } from './registry';
export { onRestart, restart } from './restart';
export { find, type SceneBuilder, scenes } from './scenes';
export { nodeAt, type Touch, touches } from './touch';
export type {
  Border,
  Fill,
  GraphicsPicture,
  Paint,
  PathStep,
  Shape,
  SpritePicture,
  TextPicture,
  TextRun,
} from './ui/pictures';
export { frameAt, frameSource, Sprite } from './ui/sprite';
export { view } from './view';
