import {
  MeshGeometry,
  Shader,
  State,
  Texture,
  TextureSource,
  UniformGroup,
  type WebGLRenderer,
} from 'pixi.js';
import type { SpritePicture } from '#engine';
import { LIGHTNESS, partsOf } from './colours';

export type Look = Pick<SpritePicture, 'gray' | 'corners'>;

const vertex = `
in vec2 aPosition;
out vec2 vAt;
out vec2 vFrom;
uniform vec4 uCut;

void main() {
  vAt = aPosition;
  vFrom = uCut.xy + aPosition * uCut.zw;
  gl_Position = vec4(aPosition * 2.0 - 1.0, 0, 1);
}`;

const fragment = `
in vec2 vAt;
in vec2 vFrom;
uniform sampler2D uTexture;
uniform float uGray;
uniform mat4 uCorners;

void main() {
  vec4 color = texture(uTexture, vFrom);
  float light = dot(color.rgb, vec3(${LIGHTNESS}));
  vec4 above = mix(uCorners[3], uCorners[2], vAt.x);
  vec4 below = mix(uCorners[0], uCorners[1], vAt.x);
  finalColor = vec4(mix(color.rgb, vec3(light), uGray), color.a) * mix(above, below, vAt.y);
}`;

const WHITE = [0xffffff, 0xffffff, 0xffffff, 0xffffff];
const square = new MeshGeometry({});
const state = new State();

/** A part of a picture in grey or tinted from its corners, drawn into a texture of its own. */
export class Repainted extends Texture<TextureSource> {
  private readonly shader: Shader;

  constructor(
    private readonly gl: WebGLRenderer,
    { source, frame, uvs }: Texture,
    { gray, corners }: Look,
  ) {
    const { width, height } = frame;
    const { autoGenerateMipmaps } = source;
    super({ source: new TextureSource({ width, height, autoGenerateMipmaps }) });
    const look = new UniformGroup({
      uCut: { value: [uvs.x0, uvs.y0, uvs.x2 - uvs.x0, uvs.y2 - uvs.y0], type: 'vec4<f32>' },
      uGray: { value: gray ? 1 : 0, type: 'f32' },
      uCorners: {
        value: new Float32Array((corners ?? WHITE).flatMap((color) => [...partsOf(color), 1])),
        type: 'mat4x4<f32>',
      },
    });
    this.shader = Shader.from({
      gl: { vertex, fragment },
      resources: { uTexture: source, uSampler: source.style, look },
    });
    this.draw();
  }

  /** Has to be called again after the graphics chip has lost everything. */
  draw(): void {
    const { gl, source, shader } = this;
    if (gl.context.isLost) return;
    gl.renderTarget.bind({ target: source });
    gl.encoder.draw({ geometry: square, shader, state });
    source.updateMipmaps();
  }
}
