import { FamilyMembersFacadeService } from '~/data/family-members';
import { TestBed } from '@angular/core/testing';
import { tryPage } from '~/testing/feature';
import { FamilyMembersModule } from '../family-members.module';
import { FamilyMembersComponent } from './family-members.component';

async function open(people: object[]) {
  const page = tryPage(FamilyMembersModule, FamilyMembersComponent);
  const ask = () => vi.waitUntil(() => page.take('GET').find(({ request }) => request.url.endsWith('/family-members')));
  (await ask()).flush(people);
  page.show();
  return { ...page, ask, family: TestBed.inject(FamilyMembersFacadeService) };
}

it('says that there is nobody only until somebody is being added', async () => {
  const { family, host, show } = await open([]);
  expect(host.querySelector('app-no-data')).not.toBeNull();
  family.addNewFamilyMember(new FormData());
  show();
  expect(host.querySelector('app-no-data')).toBeNull();
});

it('keeps the people whom it knows when they can’t be loaded again, and offers to try once more', async () => {
  const { ask, family, host, show } = await open([{ _id: 'mia', firstName: 'Mia', lastName: 'Lee' }]);
  family.loadFamilyMembers();
  (await ask()).flush('', { status: 500, statusText: 'broken' });
  show();
  expect(host.textContent).toContain('Mia Lee');
  expect(host.querySelector('app-load-failed')).not.toBeNull();
});
