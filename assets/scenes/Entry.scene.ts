import { node } from '#engine';

export default () => node('Canvas', {}, node('Background'), node('UILayer'), node('TopLayer'));
