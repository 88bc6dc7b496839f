export * from 'in-app-browser';
