/*
 * Pins down the order in which components wake, run and end, and how timers and tweens fit into
 * the frames. Logging components write each hook into one shared list, to which contained errors
 * are added as well, so a single string comparison covers order, repetition and failure. Nodes
 * wake as soon as they join the live tree, while starts, updates, timers and tweens move only when
 * the director is stepped by hand.
 */
import { beforeEach, expect, test } from 'vitest';
import {
  attach,
  Component,
  director,
  Node,
  onContainedError,
  part,
  resetScenes,
  root,
  scenes,
  stopTweens,
  tween,
} from './index';

let log: string[] = [];

class Logger extends Component {
  tag = '';
  override onLoad() {
    log.push(`${this.tag} load`);
  }
  override onEnable() {
    log.push(`${this.tag} enable`);
  }
  override start() {
    log.push(`${this.tag} start`);
  }
  override update() {
    log.push(`${this.tag} update`);
  }
  override lateUpdate() {
    log.push(`${this.tag} late`);
  }
  override onDisable() {
    log.push(`${this.tag} disable`);
  }
  override onDestroy() {
    log.push(`${this.tag} destroy`);
  }
}

/**
 * Logs its load before it switches the node off, so the log shows how far the walk came.
 */
class SelfHider extends Logger {
  override onLoad() {
    super.onLoad();
    this.node.active = false;
  }
}

/**
 * The tag is set while the node is being built, before it joins a live tree, so even the load
 * entry carries it.
 */
const logged = (tag: string, ...children: Node[]) =>
  part(Logger, (logger) => {
    logger.tag = tag;
    return <node name={tag}>{children}</node>;
  });

/**
 * Empties the log as it reads, so each expectation covers only what happened since the one before.
 */
const seen = () => log.splice(0).join(', ');

// The log is shared by all tests, so it starts empty each time. Errors go into it too: an
// unexpected one breaks the string comparisons instead of passing unnoticed.
beforeEach(() => {
  resetScenes();
  log = [];
  onContainedError(({ where }) => log.push(`error in ${where}`));
});

test('a tree wakes in two walks, parents first, and starts in the next frame', () => {
  root.addChild(logged('a', logged('b'), logged('c')));
  expect(seen()).toBe('a load, b load, c load, a enable, b enable, c enable');
  director.step(0.1);
  expect(seen()).toBe('a start, b start, c start, a update, b update, c update, a late, b late, c late');
});

test('a node that leaves its scene while it loads wakes like the others, and outlives the scene', async () => {
  class Keeper extends Logger {
    override onLoad() {
      super.onLoad();
      scenes.persist(this.node);
    }
  }
  const keeper = attach(Keeper, { tag: 'kept' });
  scenes.register('first', async () => ({ default: () => [<node use={[keeper]} />, logged('other')] }));
  scenes.register('second', async () => ({ default: () => [] }));
  // This promise is never rejected: an error handed to the callback becomes its value.
  const load = (name: string) => new Promise((done) => scenes.load(name, done));

  await load('first');
  expect(seen()).toBe('kept load, other load, kept enable, other enable');
  await load('second');
  expect(seen()).toBe('other disable, other destroy');
  expect(keeper.isLive).toBe(true);
});

// The child is not even loaded until the node is switched on again. Then it catches up with its
// load before the enabling walk, while the parent, already loaded, does not load twice.
test('a node that switches itself off while loading keeps all below it asleep', () => {
  const hider = part(SelfHider, (it) => {
    it.tag = 'hider';
    return <node>{logged('child')}</node>;
  });
  root.addChild(hider);
  director.step(0.1);
  expect(seen()).toBe('hider load');
  hider.active = true;
  expect(seen()).toBe('child load, hider enable, child enable');
});

test('what a hook adds or switches on below a sleeping tree sleeps too', () => {
  const tree = root.addChild(logged('a', logged('b')));
  const [b] = tree.children;
  class Adder extends Component {
    override onDisable() {
      b.addChild(logged('late'));
    }
  }
  tree.addComponent(Adder);
  // Throws away the entries from waking, which are not the subject here.
  seen();
  tree.active = false;
  director.step(0.1);
  expect(seen()).toBe('a disable, b disable');
  tree.active = true;
  // Only the node added during the disabling still has to load; the others are just enabled again.
  expect(seen()).toBe('late load, a enable, b enable, late enable');
});

test('every ending disables once, then destroys', () => {
  const outer = root.addChild(logged('a', logged('b')));
  seen();
  outer.active = false;
  expect(seen()).toBe('a disable, b disable');
  outer.active = true;
  expect(seen()).toBe('a enable, b enable');
  outer.destroy();
  expect(seen()).toBe('a disable, b disable, a destroy, b destroy');
  // A second destroy and a write to a destroyed node must neither throw nor run a hook.
  outer.destroy();
  outer.x = 5;
  expect(seen()).toBe('');
});

test('a failing hook stops neither the others nor the next frame', () => {
  class Failing extends Component {
    override update() {
      throw new Error('no');
    }
  }
  root.addChild(new Node()).addComponent(Failing);
  root.addChild(logged('a'));
  director.step(0.1);
  director.step(0.1);
  // Two errors from two steps show that a component whose update threw is called again in the next
  // frame.
  expect(log.filter((line) => line === 'error in Failing.update')).toHaveLength(2);
  expect(log.filter((line) => line === 'a update')).toHaveLength(2);
});

test('what is activated within a frame waits for the next one', () => {
  class Spawner extends Component {
    override start() {
      this.node.addChild(logged('late'));
    }
  }
  root.addChild(new Node()).addComponent(Spawner);
  director.step(0.1);
  // Loading and enabling happen at once, in the middle of the frame; even the update and late
  // update of that same frame pass the newcomer by.
  expect(seen()).toBe('late load, late enable');
  director.step(0.1);
  expect(seen()).toBe('late start, late update, late late');
});

test('timers and tweens get their first time in the frame after', () => {
  const node = root.addChild(new Node());
  const timed = node.addComponent(Logger);
  class Starter extends Component {
    override start() {
      timed.scheduleOnce(() => log.push('zero'), 0);
      tween(node).to(0, { x: 7 }).start();
      tween(node).to(1, { y: 10 }).start();
    }
  }
  node.addComponent(Starter);
  director.step(0.5);
  expect(log).not.toContain('zero');
  // Had the tweens counted the frame that started them, x would be 7 and y 5 already.
  expect([node.x, node.y]).toEqual([0, 0]);
  director.step(0.5);
  expect(log).toContain('zero');
  // One step of 0.5 finishes the tween of no length and brings the one of a second halfway, from 0
  // to 5.
  expect([node.x, node.y]).toEqual([7, 5]);
});

test('a tween that one of its own steps stops goes no further', () => {
  const node = root.addChild(new Node());
  tween(node)
    .to(0.1, { x: 1 })
    .call(() => stopTweens(node))
    .by(0.1, { x: 1 })
    .call(() => log.push('went on'))
    .start();
  // Four steps make 0.6 seconds, far more than the 0.2 the whole chain needs, so x would reach 2
  // if the stop were ignored.
  for (let i = 0; i < 4; i++) director.step(0.15);
  expect([node.x, seen()]).toEqual([1, '']);
});

test('a tween goes on when those beside it are done, whatever fails on the way', () => {
  const node = root.addChild(new Node());
  const fail = () => {
    throw new Error('no');
  };
  tween(node)
    .parallel(tween(node).to(0.1, { x: 1 }, { onUpdate: fail }), tween(node).delay(0.2).to(0.1, { y: 1 }))
    .sequence(tween(node).by(0.1, { x: 1 }), tween(node).call(fail))
    .call(() => log.push('done'))
    .start();
  for (let i = 0; i < 3; i++) director.step(0.1);
  // The second branch needs 0.2 of delay and 0.1 of movement, so the parallel part lasts three
  // steps. The first branch is done after one, and its update fails just once.
  expect([node.x, node.y, seen()]).toEqual([1, 1, 'error in tween update']);
  director.step(0.1);
  // The fourth step adds 1 to x, and the callback that fails right after does not keep the last
  // one from running.
  expect([node.x, seen()]).toEqual([2, 'error in tween callback, done']);
});

test('a tween runs on below an inactive node and ends silently with a destroyed one', () => {
  const node = root.addChild(new Node());
  node.active = false;
  tween(node)
    .to(0.2, { position: { x: 4 } })
    .by(0.2, { x: 2 })
    .call(() => log.push('done'))
    .repeat(2)
    .start();
  for (let i = 0; i < 4; i++) director.step(0.1);
  // One round takes 0.4 seconds: x goes to 4, then by 2 to 6, although the node is inactive.
  expect(node.x).toBeCloseTo(6);
  director.step(0.1);
  expect(seen()).toBe('done');
  node.destroy();
  // Nine steps are 0.9 seconds, enough for another round to log again if the tween had outlived
  // its node.
  for (let i = 0; i < 9; i++) director.step(0.1);
  expect(seen()).toBe('');
});
