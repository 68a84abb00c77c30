/*
 * Builds two scripts as text and times the interpreter on them: reading the long one, and running
 * a loop in the short one. The import is there for its side effect, the global `ks`.
 */
import '../../src/scripts/common/eval/kelpscript/ks';
import type { Figure } from '../bench';

/** Ten lines as hot-fix scripts are made of. */
const method = (n: number) => `
  public refresh${n}(panel: any, count: number = ${n}) {
    var list = appContext.dataRep.items, total = 0; // counts what the panel shows
    for (var i = 0; i < list.length; i++) {
      if (list[i].code == ${n} && !list[i].hidden) {
        total += list[i].count * (count - 1);
      }
    }
    panel.label.string = "合计: " + (total > 0 ? total : "0");
    return { code: ${n}, total: total, names: ["a", 'b'] };
  }`;

/**
 * Each method text begins with a line break, which slice(1) cuts off; 20 methods of ten lines give
 * the 200 lines.
 */
const script = `class Main {${Array.from({ length: 20 }, (_, n) => method(n).slice(1)).join('\n')}\n}`;

const loop = `class Main {
  run() {
    var sum = 0;
    for (var i = 0; i < 100000; i++) {
      sum += i;
    }
    return sum;
  }
}`;

/** How fast hot-fix scripts are read and run. */
export function benchScripts(): Figure[] {
  // The lexer is made anew each time, so splitting into tokens is part of the figure.
  const parse = () => new ks.Parser(globalThis, new ks.Lexer(script).getTokens());
  // Has to stay ahead of every other use of `ks` here, or it would no longer be the first read.
  const first = time(parse);
  const main = ks.run(loop, 'Main', {}) as { run(): number };
  return [
    { name: 'script of 200 lines, the first ever read', value: first, unit: 'ms' },
    { name: 'script of 200 lines, read', value: median(parse), unit: 'ms', aim: 2 },
    { name: 'script loop of 100,000 additions', value: median(() => main.run()), unit: 'ms', aim: 50 },
  ];
}

function time(run: () => unknown): number {
  const start = performance.now();
  run();
  return performance.now() - start;
}

/** The first runs are left out: the engine has not compiled the code yet. */
function median(run: () => unknown): number {
  // Of 60 runs the last 21 stay; once sorted, index 10 has ten on either side.
  const times = Array.from({ length: 60 }, () => time(run)).slice(-21);
  return times.sort((a, b) => a - b)[10];
}
