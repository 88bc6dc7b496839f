import { block, label, reads } from './blocks';

export const welcomeLayout = [
  block(
    'splash-page',
    'welcome',
    {},
    {
      'splash-top-contents': [
        label('welcome-title', 'Welcome to Tallivo Care', { fontSize: '28px', fontWeight: '600', textAlign: 'center' }),
      ],
      'splash-middle-contents': [block('image', 'welcome-logo', { useCompanyLogo: true, width: '240px' })],
      'splash-bottom-contents': [
        block('button', 'welcome-start', {
          buttonText: 'Get started',
          linkType: 'url',
          ...reads("'page/dashboard'"),
          expand: true,
        }),
      ],
    },
  ),
];
