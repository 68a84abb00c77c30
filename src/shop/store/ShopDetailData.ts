/** The goods of one kind, in the order in which the store has sent them. */
export class ShopDetailData<T = object> {
  readonly dataList: T[] = [];

  /** `type` is a `ShopDetailResultType`. */
  constructor(readonly type: number) {}
}
