export function median(values: number[]): number {
  const sorted = [...values].sort((a, b) => a - b);
  return sorted[Math.floor(sorted.length / 2)];
}

/** Prints rows of texts below a heading, numbers to the right. */
export function print(rows: string[][]): void {
  const widths = rows[0].map((_, column) => Math.max(...rows.map(row => row[column].length)));
  const [heading, ...lines] = rows.map(row =>
    row.map((cell, column) => (column ? cell.padStart(widths[column]) : cell.padEnd(widths[column]))).join('   '),
  );
  console.log([heading, '-'.repeat(heading.length), ...lines, ''].join('\n'));
}
