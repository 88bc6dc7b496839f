export * from '~/widget-core';
