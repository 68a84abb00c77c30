/*
 * Makes the glove as a complete arm of its own, in wool colours, with a cat's face on it and beads
 * on the fingers and thumb. The forms and materials are made once, when the module loads, and
 * shared by all gloves. The root carries an `Animation` without clips, which the wearer must
 * supply.
 */
import { Animation, attach, plainPrefab } from '../../engine';
import { Material, Node3D } from '../../engine/3d';
import { Arm, handForms } from '../models/hand';
import { Bead, black, pair, pink, tinted } from './jewellery';

const wool = new Material({ roughness: 0.95 });
const ginger = tinted('#f5922a', wool);
const stripe = tinted('#b85610', wool);
const cream = tinted('#fff3dc', wool);

const forms = handForms(0.16);

/**
 * `side` is -1, then 1, so each offset and turn is mirrored: the ears stand at x = -1.1 and 1.1,
 * turned by 25 and -25 degrees.
 */
const catFace = () => (
  <Node3D position={{ y: 1.45, z: -3.9 }} eulerAngles={{ x: 4 }}>
    <Bead of={cream} size={[1.7, 0.5, 1.35]} />
    <Bead of={pink} size={[0.22, 0.14, 0.16]} y={0.48} z={0.3} />
    {pair((side) => (
      <Node3D>
        <Bead of={cream} size={[0.5, 0.3, 0.8]} x={side * 1.1} z={-1.1} turn={side * -25} />
        <Bead of={pink} size={[0.24, 0.2, 0.44]} x={side * 1.16} y={0.18} z={-1.24} turn={side * -25} />
        <Bead of={black} size={[0.2, 0.14, 0.26]} x={side * 0.66} y={0.42} z={-0.14} />
        <Bead of={stripe} size={[0.46, 0.08, 0.06]} x={side * 1.2} y={0.32} z={0.44} turn={side * -12} />
      </Node3D>
    ))}
  </Node3D>
);

/** A ginger cat's paw with white toes. The hand that wears it gives it its clips. */
export const catGlove = plainPrefab(() => (
  <Node3D name="glove" use={[attach(Animation)]}>
    <Arm
      forms={forms}
      material={ginger}
      onFinger={() => [
        <Bead of={stripe} size={[0.98, 0.98, 0.4]} y={-0.18} z={-2.5} />,
        <Bead of={cream} size={0.95} y={-2.6} z={-5.2} />,
      ]}
      onThumb={<Bead of={cream} size={1.05} y={-2.4} z={-4.3} />}
    >
      {catFace()}
    </Arm>
  </Node3D>
));
