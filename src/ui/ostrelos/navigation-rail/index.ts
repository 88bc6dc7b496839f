export * from './app-nav-parts.component';
export * from './app-nav.component';
export * from './icon-navigation.component';
export * from './navigation-item';
export * from './navigation-link.component';
export * from './navigation-rail.module';
export * from './rail.directive';
export * from './side-nav2.component';
