/** The definition of a table's column. The data table provides its own under this class. */
export abstract class KvrColumnDef {
  abstract readonly name: string;
}
