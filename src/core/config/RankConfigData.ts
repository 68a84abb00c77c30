/** A row of `config/rank`: a tier of the ranked mode. */
export interface RankConfigData {
  code: number;
  name: string;
  image: string;
}
