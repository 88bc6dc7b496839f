export * from 'trdx-ostrelos-ui-widget-core';
