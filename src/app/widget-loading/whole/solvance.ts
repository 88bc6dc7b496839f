export * from '~/ui/solvance';
