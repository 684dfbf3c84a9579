export { app } from './app';
export * from './assets';
export { audio } from './audio';
export { bindings, type Change } from './binding';
export { changes, Dirty } from './changes';
export { clone } from './clone';
export { Component, type ComponentClass, type Settable } from './component';
export * from './easing';
export { EventTable } from './events';
export * from './geometry';
export { after, cancelTimer, every, loop, type Phase } from './loop';
export { Node, NodeEvent } from './node';
export type { Picture } from './placed';
export * from './ports';
export * from './prefab';
export { registerClasses } from './registry';
export { onRestart, restart } from './restart';
export { find, scenes } from './scenes';
export { ArmatureDisplay } from './skeleton/armatureDisplay';
export { ClipPlayer } from './skeleton/clipPlayer';
export { SkeletonPlayer } from './skeleton/skeletonPlayer';
export type { Timeline, Timelines, Track } from './skeleton/timeline';
export { isOpenAt, nodeAt, type Touch, touches } from './touch';
export { FOREVER, Tween, tween } from './tween';
export { tweens } from './tweens';
export { Align } from './ui/align';
export { Button } from './ui/button';
export { EditBox } from './ui/editBox';
export { Entry, type Step } from './ui/entry';
export { Graphics } from './ui/graphics';
export { InputBlocker } from './ui/inputBlocker';
export { pressKey } from './ui/keys';
export { Label } from './ui/label';
export { Layout } from './ui/layout';
export { Mask } from './ui/mask';
export { NodePool } from './ui/nodePool';
export { PageView } from './ui/pageView';
export type {
  Border,
  Fill,
  GraphicsPicture,
  Paint,
  PathStep,
  SpritePicture,
  TextPicture,
  TextRun,
} from './ui/pictures';
export { PolygonArea } from './ui/polygonArea';
export type { ButtonLook, Ink } from './ui/pressLook';
export { ProgressBar } from './ui/progressBar';
export { escapeMarkup, RichText } from './ui/richText';
export { ScrollView, scrollAt } from './ui/scrollView';
export { Slider } from './ui/slider';
export { frameAt, frameSource, Sprite } from './ui/sprite';
export { Toggle, ToggleGroup } from './ui/toggle';
export { WebView } from './ui/webView';
export { view } from './view';
