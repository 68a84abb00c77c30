/** The name of a reward point in analytics events. The file `config/share` writes the code as text. */
export class ShareConfig {
  constructor(
    public code = 0,
    public name = '',
  ) {}
}
