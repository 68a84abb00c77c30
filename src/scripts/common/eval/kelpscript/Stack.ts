/** Last in, first out. */
export class Stack<T> {
  readonly #items: T[] = [];

  get length(): number {
    return this.#items.length;
  }

  push(item: T): void {
    this.#items.push(item);
  }

  /** Both throw on an empty stack rather than hand out nothing. */
  pop(): T {
    const item = this.peek();
    this.#items.pop();
    return item;
  }

  peek(): T {
    if (this.#items.length === 0) throw new Error('The stack is empty.');
    return this.#items[this.#items.length - 1];
  }

  clear(): void {
    this.#items.length = 0;
  }
}
