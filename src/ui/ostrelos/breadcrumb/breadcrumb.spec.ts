/*
 * Drives the service through real navigations and records each emitted trail as text, where a full
 * stop marks the terminal crumb.
 */
import { Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { provideRouter, Router, RouterOutlet } from '@angular/router';
import { RouterTestingHarness } from '@angular/router/testing';
import { KvrBreadcrumbService } from './breadcrumb.service';

/**
 * The outlet gives the nested routes a place to render.
 */
@Component({ imports: [RouterOutlet], template: '<router-outlet />' })
class PageComponent {}

it('follows the labelled routes, which pages may rename', async () => {
  const leaf = { path: ':id', component: PageComponent, data: { breadcrumb: 'Clinic' } };
  // Has no label, so it yields no crumb, yet its path still counts in the leaf's URL and keeps
  // `Health` from being terminal.
  const inner = { path: 'list', component: PageComponent, children: [leaf] };
  const routes = [
    { path: 'health', component: PageComponent, data: { breadcrumb: 'Health' }, children: [inner] },
    { path: 'plain', component: PageComponent },
  ];
  TestBed.configureTestingModule({ providers: [provideRouter(routes), KvrBreadcrumbService] });
  const service = TestBed.inject(KvrBreadcrumbService);
  const trails: string[] = [];
  service.breadcrumbChanged.subscribe(trail =>
    trails.push(trail.map(({ label, url, terminal }) => `${label} ${url}${terminal ? '.' : ''}`).join(', ')),
  );
  const harness = await RouterTestingHarness.create('/health/list/7');
  let route = TestBed.inject(Router).routerState.snapshot.root;
  // This is the unlabelled `list` route, so the call must not add a trail to the record.
  service.changeBreadcrumb(route.firstChild!.firstChild!, 'Nobody');
  while (route.firstChild) route = route.firstChild;
  service.changeBreadcrumb(route, 'Dr. Who');
  await harness.navigateByUrl('/plain');
  // The last trail is empty because `plain` carries no label.
  expect(trails).toEqual(['Health /health, Clinic /health/list/7.', 'Health /health, Dr. Who /health/list/7.', '']);
});
