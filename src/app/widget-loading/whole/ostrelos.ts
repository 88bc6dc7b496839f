export * from '~/ui/ostrelos';
