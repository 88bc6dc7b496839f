import { render } from '~/testing';
import { OstrelOSModule } from '../ostrelos.module';
import { KvrTableDataSource } from './table-data-source';

it('draws its columns, and sorts by the one whose header is clicked', () => {
  const source = new KvrTableDataSource([
    { name: 'Aspirin', größe: 100 },
    { name: 'Biotin', größe: 5 },
  ]);
  const { host, show } = render(
    `<ostrel-data-table ostrel-sort #sort="ostrel-sort" [sortOnLoad]="false" [dataSource]="source">
       @for (column of ['name', 'größe']; track column) {
         <ng-container [kvrColumnDef]="column">
           <ostrel-header-cell *kvrHeaderCellDef ostrel-sort-header>{{ column }}</ostrel-header-cell>
           <ostrel-cell *kvrCellDef="let row">{{ row[column] }}</ostrel-cell>
         </ng-container>
       }
       <ostrel-header-row *kvrHeaderRowDef="columns" />
       <ostrel-row *kvrRowDef="let row; columns: columns" />
     </ostrel-data-table>
     <button (click)="source.sort = sort"></button>`,
    { source, columns: ['größe', 'name'] },
    { imports: [OstrelOSModule.forRoot()] },
  );
  const texts = () =>
    [...host.querySelectorAll('[role=row]')].map(row =>
      [...row.querySelectorAll('[role=columnheader], [role=gridcell]')].map(cell => cell.textContent.trim()).join(' '),
    );
  expect(texts()).toEqual(['größe name', '100 Aspirin', '5 Biotin']);
  expect(host.querySelectorAll('.kvr-c-column-gr--e')).toHaveLength(3);

  host.querySelector<HTMLElement>(':scope > button')!.click();
  host.querySelector<HTMLElement>('ostrel-header-cell button')!.click();
  show();
  expect(texts()).toEqual(['größeAsc name', '5 Biotin', '100 Aspirin']);

  show({ columns: ['name'] });
  expect(texts()).toEqual(['name', 'Biotin', 'Aspirin']);
});
