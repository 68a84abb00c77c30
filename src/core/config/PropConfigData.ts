/** A row of `config/PropConfig`: a prop, a currency or a decoration. */
export class PropConfigData {
  /** Decorations have the codes from 3101 up. */
  code = 0;
  name = '';
  description = '';
  /** Below code 3000 the name of a frame in the sprite manager's list, else of a picture loaded by path. */
  image = '';
  /** The 3D model or texture of a decoration. */
  resPath = '';
}
