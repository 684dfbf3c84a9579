import { type Screens, scene } from '../ways';

export default {
  gallery: scene('Gallery'),
  guide: scene('Guide'),
  'phone-test': scene('DevTest'),
  'test-bench': scene('Test'),
} satisfies Screens;
