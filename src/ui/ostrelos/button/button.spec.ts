/*
 * Checks the buttons on their rendered elements: attributes, classes, hidden text and computed
 * colours. The behaviour of the shared base directive is tried on links of three kinds and on a
 * native button, because it disables the two in different ways. The colour cases depend on the
 * real stylesheets being applied.
 */
import { render } from '~/testing';
import { OstrelOSModule } from '../ostrelos.module';

/**
 * The first child of the host is the button itself, as its component sits on an existing element.
 * `show` changes the scope and so the bound inputs.
 */
const draw = <S extends object>(template: string, scope: S) => {
  const { host, show } = render(template, scope, { imports: [OstrelOSModule.forRoot()] });
  return { element: host.firstElementChild as HTMLElement, show };
};
/**
 * Gives null for an attribute that is absent, always in this order.
 */
const attributes = (element: HTMLElement) => ['aria-disabled', 'disabled', 'tabindex'].map(name => element.getAttribute(name));

it.each(['ostrel-button', 'ostrel-fab-button', 'ostrel-icon-button'])(
  '%s disables links, which have no such state of their own',
  kind => {
    const clicked = vi.fn();
    const { element, show } = draw(`<a ${kind} href="#gone" [disabled]="off" (click)="clicked()"></a>`, { off: true, clicked });
    // `ostrel-fab-button` becomes `kvr-c-fab-button--disabled`.
    const disabledClass = `${kind.replace('ostrel', 'kvr-c')}--disabled`;
    expect(attributes(element)).toEqual(['true', null, '-1']);
    expect(element.classList).toContain(disabledClass);
    element.click();
    expect(clicked).toHaveBeenCalled();
    // Had the link been followed, the hash would be `#gone`. The caller's handler runs even so, as
    // the line above expects.
    expect(location.hash).toBe('');

    show({ off: false });
    expect(attributes(element)).toEqual([null, null, null]);
    expect(element.classList).not.toContain(disabledClass);
  },
);

it('disables buttons natively, and only by a true value', () => {
  const { element, show } = draw('<button ostrel-button [disabled]="off" tabindex="3"></button>', { off: true as unknown });
  // The `tabindex` of 3 in the template is gone: for anything but a disabled link the host binding
  // yields null, which removes the attribute.
  expect(attributes(element)).toEqual([null, 'true', null]);
  expect(element.classList).not.toContain('kvr-c-button--disabled');
  // An empty string is what a bare `disabled` attribute would pass to the input. It is falsy and
  // isn't converted, so the button stays enabled.
  show({ off: '' });
  expect(attributes(element)).toEqual([null, null, null]);
});

it('swaps its classes, keeps those of the caller, and keeps a theme that is emptied', () => {
  const { element, show } = draw('<button ostrel-button class="mine" [size]="size" [theme]="theme" [expandedOn]="on"></button>', {
    size: 'md',
    theme: 'primary',
    on: 'small',
  });
  // The size and the screen replace their earlier classes, while the empty theme leaves `primary`
  // in place.
  show({ size: 'lg', theme: '', on: 'large' });
  expect([...element.classList].sort()).toEqual([
    'kvr-c-button',
    'kvr-c-button--expanded-large-down',
    'kvr-c-button--lg',
    'kvr-t-button--primary',
    'mine',
  ]);
});

it.each([
  ['left', 'kvr-c-button__icon-left'],
  ['right', 'kvr-c-button__icon-right'],
  ['center', undefined],
])('shows its icon on the %s', (iconPosition, expected) => {
  const { element } = draw('<button ostrel-button [iconPosition]="iconPosition">Go</button>', { iconPosition });
  // Any position but left and right, such as `center`, draws no icon span.
  expect(element.querySelector('span')?.className).toBe(expected);
});

it('reads out the icon of a button without text', () => {
  const { element, show } = draw('<button ostrel-fab-button icon="add" [alt]="alt" [size]="size"></button>', {
    alt: '',
    size: 'sm',
  });
  // The hidden text falls back to the icon's name while `alt` is empty.
  expect(element.textContent.trim()).toBe('add');
  // The icon is one step larger than a small button's size suggests: `sm` holds an `lg` icon, and
  // `lg` an `xlg` one.
  expect(element.querySelector('.kvr-c-icon--lg')).not.toBeNull();
  show({ alt: 'Add block', size: 'lg' });
  expect(element.textContent.trim()).toBe('Add block');
  expect(element.querySelector('.kvr-c-icon--xlg')).not.toBeNull();
});

it.each([
  ['', 'rgb(255, 255, 255)', 'rgb(0, 92, 150)'],
  ['theme="alert"', 'rgb(255, 255, 255)', 'rgb(239, 78, 69)'],
  ['theme="alert" [reverse]="true"', 'rgb(239, 78, 69)', 'rgb(255, 255, 255)'],
  ['[reverse]="true" [flat]="true"', 'rgb(255, 255, 255)', 'rgba(0, 0, 0, 0)'],
  ['theme="alert" [reverse]="true" [outline]="true"', 'rgb(239, 78, 69)', 'rgba(0, 0, 0, 0)'],
  ['theme="alert" [disabled]="true"', 'rgb(153, 153, 153)', 'rgba(0, 0, 0, 0.1)'],
])('draws <button %s> in %s on %s', (inputs, color, ground) => {
  // Reversing the alert theme swaps its text and ground colours; flat and outlined looks have a
  // transparent ground.
  const { element } = draw(`<button ostrel-button ${inputs}>Go</button>`, {});
  const style = getComputedStyle(element);
  expect([style.color, style.backgroundColor]).toEqual([color, ground]);
});
