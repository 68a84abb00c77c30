import {
  Box2,
  Camera,
  FramebufferTexture,
  Mesh,
  PlaneGeometry,
  RGBFormat,
  ShaderMaterial,
  Vector2,
  Vector4,
  type WebGLRenderer,
} from 'three';

const vertexShader = 'void main() { gl_Position = vec4(position.xy * 2.0, 0.0, 1.0); }';
const fragmentShader = `
  uniform sampler2D picture;
  uniform vec4 hole;
  void main() {
    if (all(greaterThan(gl_FragCoord.xy, hole.xy)) && all(lessThan(gl_FragCoord.xy, hole.zw))) discard;
    gl_FragColor = texelFetch(picture, ivec2(gl_FragCoord.xy), 0);
  }`;

/**
 * Most of the time only a light or a mark moves at the table. So the last picture is kept, and only the part of it that
 * has changed since is drawn anew.
 */
export class KeptPicture {
  readonly #hole = new Vector4();
  readonly #look = new ShaderMaterial({
    uniforms: { picture: { value: null }, hole: { value: this.#hole } },
    vertexShader,
    fragmentShader,
    depthTest: false,
    depthWrite: false,
  });
  readonly #sheet = new Mesh(new PlaneGeometry(), this.#look);
  readonly #camera = new Camera();
  #picture: FramebufferTexture | null = null;
  /** The part that has changed since the picture was taken, in pixels from the bottom left. */
  readonly #stale = new Box2();

  /**
   * `changed` is what differs from the last frame, `whole` the box of all pixels. What is drawn by the two functions
   * fills only the part that is not kept.
   */
  draw(
    renderer: WebGLRenderer,
    changed: Box2,
    whole: Box2,
    drawBackdrop: () => void,
    drawModels: (part: Box2) => void,
  ): void {
    const stale = this.#stale.union(changed);
    const { x: width, y: height } = stale.getSize(new Vector2());
    const { x, y } = stale.isEmpty() ? whole.min : stale.min;
    const gl = renderer.getContext();
    gl.enable(gl.SCISSOR_TEST);
    gl.scissor(x, y, width, height);
    // Also when none of it shows: the graphics card would otherwise give its texture away.
    drawBackdrop();
    renderer.resetState();
    renderer.setRenderTarget(null);
    renderer.setViewport(0, 0, whole.max.x, whole.max.y);
    if (!stale.containsBox(whole)) {
      this.#hole.set(x, y, x + width, y + height);
      renderer.render(this.#sheet, this.#camera);
    }
    if (!stale.isEmpty()) {
      renderer.setScissor(x, y, width, height);
      renderer.setScissorTest(true);
      drawModels(stale);
      renderer.setScissorTest(false);
    }
    // While nearly as much moves on, a new picture costs more than it saves.
    if (width * height > 1.3 * area(changed)) this.#take(renderer, whole.max);
  }

  /** Gives the graphics card its memory back. */
  unload(): void {
    this.#picture?.dispose();
    this.#picture = null;
  }

  #take(renderer: WebGLRenderer, { x: width, y: height }: Vector2): void {
    if (this.#picture?.width !== width || this.#picture.height !== height) {
      this.unload();
      this.#picture = new FramebufferTexture(width, height);
      // As the canvas, which has no alpha.
      this.#picture.format = RGBFormat;
      this.#picture.internalFormat = 'RGB8';
      this.#look.uniforms.picture.value = this.#picture;
    }
    renderer.copyFramebufferToTexture(this.#picture);
    this.#stale.makeEmpty();
  }
}

function area(box: Box2): number {
  const { x, y } = box.getSize(new Vector2());
  return x * y;
}
