/*
 * Runs small scripts through `ks.run` and checks what they return, log or throw. `run` wraps
 * statements in a method of a class `Main`, `runClasses` takes whole classes, and `errorOf` gives
 * the bare message of a failure. The scripts see the objects passed as globals, and many report
 * through a list among these. Much of what is pinned down here differs from JavaScript, so a
 * script must be written by these rules and not by those of the language it resembles.
 */
import { describe, expect, test } from 'vitest';
import './ks';

/** Runs the statements of a method and gives what it returns. */
function run(body: string, globals: Record<string, unknown> = {}): unknown {
  // The body begins on the first line of the script, which the test of error positions counts on.
  return runClasses(`class Main { run() { ${body} } }`, globals);
}

/** Runs `run` of the class `Main`. */
function runClasses(script: string, globals: Record<string, unknown> = {}): unknown {
  return (ks.run(script, 'Main', globals) as { run(): unknown }).run();
}

/** The text of the error without its position. */
function errorOf(body: string, globals: Record<string, unknown> = {}): string {
  try {
    run(body, globals);
  } catch (error) {
    // Cuts the first line, which holds the position, and the line feed and tab after it. A message
    // without a position stays whole.
    return String((error as Error).message).replace(/^.*\n\t/, '');
  }
  // Tells a script that did not fail from one that failed with another message.
  return 'none';
}

describe('expressions', () => {
  // Some cases rest on steps that are easily missed: `0 && x()` would throw if the right side ran;
  // `1 << 33` shifts by 1, as in JavaScript, and gives 2, to which -4 is added. A key without a
  // value holds null, and a function called where it is written inside an expression gives
  // undefined, though it returns 1.
  test.each([
    ['1 + 2 * 3 - 4 / 2 % 3', 5],
    ['"a" + 1 + 2', 'a12'],
    ['1 + 2 + "a"', '3a'],
    ['1 + null', 1],
    ['-(-3) - -1', 4],
    ['!(!0)', false],
    ['(6 | 1) ^ (5 & 4)', 3],
    ['(1 << 33) + (-8 >> 1)', -2],
    ['0 && x()', 0],
    ['"" || "b"', 'b'],
    ['"1" == 1', true],
    ['null == missing', true],
    ['null == 0', false],
    ['"2" < "10"', false],
    ['2 < "10"', true],
    ['typeof null', 'object'],
    ['typeof missing', 'undefined'],
    ['void', 'void'],
    ['[] ? "full" : "empty"', 'full'],
    ['"text".length', 4],
    ['[1, [2, 3]][1][0]', 2],
    ['{b: 1, a}.a', null],
    ['"abc".substr(1)', 'bc'],
    ['missing.a.b', undefined],
    ['(function() { return 1 })()', undefined],
  ])('%s', (expression, value) => {
    expect(run(`return ${expression}`)).toEqual(value);
  });

  // Whole numbers come first and in rising order, then the other keys in the order they were
  // written, as JavaScript objects have it.
  test('keys come in the order of objects', () => {
    expect(
      run('var keys = []; for (var k in {b: 1, 2: 1, a: 1, 1: 1}) { keys.push(k) } return keys'),
    ).toEqual(['1', '2', 'b', 'a']);
  });

  test('a chain ends at the first value that has nothing in it', () => {
    expect(run('var s = ""; return s.length')).toBe('');
    // Numbers have `toFixed` in JavaScript, but here the way to the member stops at the 0, and the
    // error speaks of undefined.
    expect(errorOf('var n = 0; n.toFixed(2)')).toBe("Cannot read property 'toFixed' of undefined");
  });

  // Arithmetic converts no texts, unlike the comparisons above. Reading a missing name gives
  // undefined, but calling or instantiating it fails, and the message for `new` depends on whether
  // there are parentheses. A computed key appears in the message with its value, here `b1`.
  test.each([
    ['2 - "1"', '运算符[右边]必须是number类型'],
    ['"2" | 1', '运算符[左边]必须是number类型'],
    ['-"1"', 'Script Object Type [undefined] is cannot use [-] sign'],
    ['missing()', "Cannot read property 'missing' of undefined"],
    ['a["b" + 1]()', "Cannot read property 'b1' of undefined"],
    ['new missing', '要实例化的类[undefined]不存在'],
    ['new missing()', "Cannot read property 'missing' of undefined"],
  ])('%s fails', (expression, message) => {
    expect(errorOf(`return ${expression}`, { a: {} })).toBe(message);
  });
});

describe('assignment', () => {
  test('++ gives the new value on both sides', () => {
    // From x = 1, `x++` gives 2 and `++x` gives 3; `a.b--` gives 4, and the last read shows that 4
    // was written.
    expect(run('var x = 1; var a = {b: 5}; return [x++, ++x, a.b--, a.b]')).toEqual([2, 3, 4, 4]);
  });

  // `i++` runs twice and gives its new value each time: 1 while the way to the member is walked, 2
  // for the writing. So 7 lands at index 2, and index 1 stays 0.
  test('a key expression runs for the way and for the writing', () => {
    expect(run('var a = [0, 0, 0]; var i = 0; a[i++] = 7; return [a, i]')).toEqual([[0, 0, 7], 2]);
  });

  // A function without `return` gives undefined, and assigning that deletes `b`. The list holds
  // the same object twice, so both places show it after `delete a.c` as well.
  test('assigning nothing removes a member', () => {
    expect(run('var a = {b: 1, c: 2}; a.b = (function() {})(); return [a, delete a.c, a]')).toEqual([
      {},
      true,
      {},
    ]);
  });

  // The assignments make local variables that hide the field and the global from then on within
  // the method. Writing to the field takes `this.count`.
  test('a bare name never writes to a field or a global', () => {
    const globals = { total: 1 };
    const script =
      'class Main { count = 1; run() { count = 5; total = 5; return [count, this.count, total] } }';
    expect(runClasses(script, globals)).toEqual([5, 1, 5]);
    expect(globals.total).toBe(1);
  });

  test('compound operators', () => {
    // Step by step: 7, 8, 6, 24, 8, 3.
    expect(
      run('var a = 7; a += 1; a -= 2; a *= 4; a /= 3; a %= 5; var s = "n"; s += null; return [a, s]'),
    ).toEqual([3, 'nnull']);
    // From here on the failures: the operators take numbers on both sides, or a text on the left
    // with `+=` alone, and a variable without a value counts as neither.
    expect(errorOf('var x = 1; x += "a"')).toBe('[+= -=...]值只能为 number类型');
    expect(errorOf('var x = 1; x &= 1')).toBe('Double不支持的运算符 30');
    expect(errorOf('var x = "a"; x -= 1')).toBe('string类型只支持[+=]赋值操作');
    expect(errorOf('var x; x += 1')).toBe('[+= -=...]左边值只能为number或者string');
    expect(errorOf('var x = "a"; x++')).toBe('++或者--只能应用于Number类型');
  });

  // In strict JavaScript each of the three writes would throw a TypeError. The script goes on, and
  // both members still hold 1.
  test('what cannot be written stays as it is, without an error', () => {
    const frozen = Object.freeze({ a: 1 });
    // A getter without a setter.
    const closed = {
      get a() {
        return 1;
      },
    };
    expect(
      run('frozen.a = 2; closed.a = 2; var s = "text"; s.a = 2; return frozen.a + closed.a', {
        frozen,
        closed,
      }),
    ).toBe(2);
  });
});

describe('statements', () => {
  // The short `for` includes its upper end, counts by itself whatever the body does to `i`, and
  // steps by 1 if no step is given. A `switch` compares loosely and runs each case that matches,
  // so `"1"` enters both `1` and `"1"`; `default` runs if none did. `break` ends the case and not
  // a loop around it, but `continue` reaches the loop. A `break` in a callback does not stop
  // `forEach`, yet ends the loop around it: three entries, not nine.
  test.each([
    ['for (i = 0, 3) { out.push(i) }', [0, 1, 2, 3]],
    ['for (i = 0, 3, 2) { out.push(i); i = 9 }', [0, 2]],
    ['for (i = 3, 0) { out.push(i) }', []],
    ['for (i = 0, NaN) { out.push(i) }', []],
    ['for (var i = 0; i < 4; i++) { if (i == 1) { continue } out.push(i); if (i == 2) { break } }', [0, 2]],
    ['var i = 0; while (true) { i++; if (i == 2) { continue } if (i > 3) { break } out.push(i) }', [1, 3]],
    ['for (var k in "ab") { out.push(k) } for (var k in null) { out.push(k) }', ['0', '1']],
    ['if (0) { out.push(1) } else if ("0") { out.push(2) } else { out.push(3) }', [2]],
    [
      'switch ("1") { case 1: out.push(1); break case "1": out.push(2); break default: out.push(3); break }',
      [1, 2],
    ],
    ['switch (5) { case 1: out.push(1); break default: out.push(3); break }', [3]],
    [
      'for (i = 0, 2) { switch (i) { case 1: continue; break case 1: out.push(9); break } out.push(i) }',
      [0, 2],
    ],
    ['for (i = 0, 9) { try { if (i == 1) { break } out.push(i) } catch (e) {} }', [0]],
    ['try { throw "up" } catch (e) { out.push(e) }', ['up']],
    ['try { missing() } catch (e) { out.push(e.name) }', ['脚本执行错误']],
    ['try { break } catch (e) { out.push(1) } out.push(2)', [1, 2]],
    ['for (i = 0, 2) { list.forEach(function(x) { out.push(x); if (x == 2) { break } }) }', [1, 2, 3]],
    ['function(a) { out.push(a) }(4)', [4]],
    ['var x; out.push(x)', [null]],
  ])('%s', (body, expected) => {
    const out: unknown[] = [];
    // `out` is a global of the script, so what was pushed before a `break` or an error can still
    // be seen.
    run(body, { out, list: [1, 2, 3] });
    expect(out).toEqual(expected);
  });

  test('return leaves loops, blocks and the function', () => {
    // `i` is 0 in the first round, so 7 comes from within three nested blocks, and the last
    // `return 1` is not reached.
    expect(
      run('for (i = 0, 9) { while (1) { try { if (i == 0) { return i + 7 } } catch (e) {} } } return 1'),
    ).toBe(7);
    // An empty `return` gives null, a method that runs to its end gives undefined.
    expect(run('return;')).toBeNull();
    expect(run('var a = 1')).toBeUndefined();
  });

  // Outside of a loop, `break` and `continue` are errors when they run. The short `for` checks the
  // types of its three numbers, and refuses a step of 0 or less, with which it could not get to
  // its end.
  test.each([
    ['continue', 'this block is not support continue'],
    ['break', 'this block is not support break'],
    ['for (i = "0", 3) {}', 'forsimple 初始值必须是number'],
    ['for (i = 0, "3") {}', 'forsimple 最大值必须是number'],
    ['for (i = 0, 3, "1") {}', 'forsimple Step必须是number'],
    ['for (i = 0, 3, 0) {}', 'forsimple Step必须大于0'],
    ['for (i = 0, 3, -1) {}', 'forsimple Step必须大于0'],
  ])('%s fails', (body, message) => {
    expect(errorOf(body)).toBe(message);
  });

  test('errors tell where they happened', () => {
    // The call is noted at its opening parenthesis: two spaces, seven letters and the parenthesis
    // make column 10, in the second line.
    expect(() => run('\n  missing()')).toThrow(
      " 行数:2  列数:10  标记:LeftPar  关键字[(]\n\tCannot read property 'missing' of undefined",
    );
  });
});

describe('functions', () => {
  test('false arguments count as not given', () => {
    const script = `class Main {
      run() { return [this.f(0, ""), this.f(1, 2, 3), this.f()] }
      f(a, b = 5, ...rest) { return [a, b, rest] }
    }`;
    // 0 and the empty text are taken as not given: `a` becomes null and `b` its default of 5, just
    // as with no arguments. With one argument left over, `...rest` is that value itself, 3, and
    // not a list.
    expect(runClasses(script)).toEqual([
      [null, 5, null],
      [1, 2, 3],
      [null, 5, null],
    ]);
  });

  // The innermost call passes 0, which counts as not given, so `n` becomes null. The outer calls
  // look at the same `n` when they go on, so `f(3)` gives null instead of 3. A recursive function
  // must not need its parameters after calling itself.
  test('calls of one function share its parameters', () => {
    const script = `class Main {
      run() { return this.f(3) }
      f(n) { if (n > 0) { this.f(n - 1) } return n }
    }`;
    expect(runClasses(script)).toBeNull();
  });

  // These are names of properties that JavaScript functions have themselves. As parameters they
  // must hold the arguments, 1 to 5 with the sum 15, and undeclared they must not show through
  // from the function.
  test('any name can be a parameter', () => {
    expect(
      run(
        'var f = function(name, length, caller, arguments, prototype) { return name + length + caller + arguments + prototype }; return f(1, 2, 3, 4, 5)',
      ),
    ).toBe(15);
    expect(run('var f = function() { return [name, length] }; return f()')).toEqual([undefined, undefined]);
  });

  test('the application calls them with a receiver of its choice', () => {
    // The method has returned by the time the function is called, so it must work outside of
    // `ks.run`, as a callback does.
    const f = run('return function(a) { return this.b + a }') as (this: object, a: number) => number;
    expect(f.call({ b: 1 }, 2)).toBe(3);
  });

  test('a getter leaves `this` alone', () => {
    const script =
      'class Main { n = 1; get two() { return this.n + 1 } run() { var a = this.two; return a + this.n } }';
    // The getter gives 2. `this.n` is read after it and adds 1, which needs `this` to be bound
    // still.
    expect(runClasses(script)).toBe(3);
  });
});

describe('classes', () => {
  // `game` exists and gets `ui` added, keeping its own member, while the 1 under `Main` is
  // replaced by the class. With false as the last argument `ks.run` hands out the class instead of
  // an instance.
  test('are bound under their path, around what is there', () => {
    const globals = { game: { kept: true }, Main: 1 };
    const made = ks.run('module game.ui { class Main {} } class Main {}', 'game.ui.Main', globals);
    expect(made).toMatchObject({ '.classPath': 'game.ui.Main', '.super': null });
    expect(globals.game.kept).toBe(true);
    expect(globals.Main).toBeTypeOf('function');
    expect(ks.run('class A {}', 'A', globals, false)).toBe((globals as Record<string, unknown>).A);
  });

  test('find the names of their module', () => {
    // `Other` is written without its path, and bound under `a.b.Other` all the same.
    expect(
      ks.run('module a.b { class Other {} class Main { made = new Other() } }', 'a.b.Main', {}),
    ).toMatchObject({ made: { '.classPath': 'a.b.Other' } });
  });

  test('build their base first, with the arguments of `new`', () => {
    const log: unknown[] = [];
    const made = ks.run(
      `class A { a = log.push("a"); same = 1; constructor(x) { log.push(["A", x]) } }
       class B extends A { same = 2; get up() { return this.same + 1 } }
       class C extends B { c = log.push("c"); constructor(x) { super(log.push("never")); log.push(["C", x]) } }
       class Main { made = new C(7) }`,
      'Main',
      { log },
    ) as { made: object };
    // Fields of a class come before its constructor, and the base before the derived class. `A`
    // gets the 7 given to `new`; what stands in `super(...)` is not even evaluated, or `never`
    // would be in the log.
    expect(log).toEqual(['a', ['A', 7], 'c', ['C', 7]]);
    const keys = [];
    for (const key in made.made) keys.push(key);
    // `same` keeps the place that `A` gave it, though `B` changes its value to 2. The getter comes
    // after the fields of all classes, and is listed like them.
    expect(keys).toEqual(['.classPath', '.super', 'a', 'same', 'c', 'up']);
    expect(made.made).toMatchObject({ same: 2, up: 3, '.classPath': 'C' });
  });

  // Each `super` goes one class up from where it is written: `C` to `B` to `A`. Were it taken from
  // the class of the object, `B.m` would call itself without end.
  test('`super` is the base of the class that the method stands in', () => {
    const script = `
      class A { m() { return "A" + this.n } }
      class B extends A { m() { return super.m() + "B" } }
      class C extends B { n = 1; m() { var f = function() { return "C" }; return super.m() + f() } }
      class Main { run() { var c = new C(); return c.m() } }`;
    expect(runClasses(script)).toBe('A1BC');
  });

  test('static members, accessors and inheritance', () => {
    const script = `
      class A { static name = "A"; static list = [1]; static get size() { return this.list.length } static of() { return this.name } }
      class B extends A { static name = "B" }
      class Main { run() { return [A.of(), B.of(), B.size] } }`;
    // `B.of()` is inherited but runs with `B` as `this`, so it finds the name of `B`. `B.size`
    // reaches the list of `A` in the same way.
    expect(runClasses(script)).toEqual(['A', 'B', 1]);
  });

  test('extend classes of the application', () => {
    class Panel {
      /**
       * A private field exists only on objects that the real constructor has made. `open` would
       * throw on an imitation, so the 5 in the result proves that `Panel` itself built the
       * instance.
       */
      #secret = 5;
      constructor(readonly title: string) {}
      open() {
        return `${this.title}${this.#secret}`;
      }
    }
    const script = `
      class Mine extends Panel { extra = "!"; constructor(t) { super(t); this.ready = true } open() { return super.open() + this.extra } }
      class Main { run() { var p = new Mine("t"); return [p.open(), p instanceof Panel, p.ready] } }`;
    expect(runClasses(script, { Panel })).toEqual(['t5!', true, true]);
  });

  // A constructor of a derived class has to call `super`. A class that extends itself is stopped
  // by the limit on call depth, and a base must have a usable prototype, which a plain object
  // lacks.
  test.each([
    ['class A {} class Main extends A { constructor() {} }', '构造函数里面缺少super'],
    ['class Main extends Main {}', '调用层数过多'],
    ['class Main extends thing {}', /prototype/],
    ['class A {} class Main { a = A() }', "Class A cannot be called without 'new'."],
  ])('%s fails', (script, message) => {
    expect(() => ks.run(script, 'Main', { thing: {} })).toThrow(message);
  });

  test('a missing main class is told as a mere text', () => {
    const run = () => ks.run('class A {}', 'b.Main', {});
    // Makes sure that something is thrown, since the `try` below would pass silently if nothing
    // were.
    expect(run).toThrow();
    try {
      run();
    } catch (error) {
      // The thrown value is a string and no Error, so it has neither `message` nor stack, and
      // whoever catches it must be ready for that.
      expect(error).toBe('不存在的类：b.Main，请检查类路径是否正确，并且是否已经载入');
    }
  });
});
