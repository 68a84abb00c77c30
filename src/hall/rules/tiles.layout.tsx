import { frame, Layout, type Node, type NodeProps, Sprite } from '../../engine';

/** A tile's height for each unit of its width. */
const FORM = 115 / 88;

/** Tiles in groups, side by side. */
export function Tiles({
  groups,
  size = 52,
  ...node
}: NodeProps & { groups: number[][]; size?: number }): Node {
  return (
    <Layout name="Tiles" spacing={size * 0.3} {...node}>
      {groups.map((tiles) => (
        <Layout>
          {tiles.map((tile) => (
            <Sprite frame={frame(`tile/${tile}`)} width={size} height={size * FORM} />
          ))}
        </Layout>
      ))}
    </Layout>
  );
}
