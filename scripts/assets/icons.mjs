// The drawing behind every icon name. To add an icon, add its name to a sheet here.
//
//   close           a filled Material drawing
//   outlined/info   a Material drawing of the outlined set, a filled shape too
//   ion/trash       a stroked Ionicon, for names with "-outline", which are drawn as lines
//   own/spinner8    a file of assets/icons

/** Icons whose name is that of their Material drawing. The older component library uses them; the design system offers them, too. */
const material = `
  account_circle add add_circle alarm apps arrow_back arrow_downward arrow_drop_down arrow_drop_up arrow_forward arrow_upward
  block cancel chat check check_circle chevron_left chevron_right close content_copy dashboard date_range delete description directions
  edit email error error_outline event expand_less expand_more favorite favorite_border file_upload filter_list folder get_app
  group help help_outline home info keyboard_arrow_down keyboard_arrow_left keyboard_arrow_right keyboard_arrow_up language link
  location_on lock logout medication menu mode_edit more_horiz more_vert notifications open_with person person_outline phone print
  priority_high remove save schedule search settings share star star_border sync_problem today tune visibility visibility_off warning
`;

const legacy = {
  ...Object.fromEntries(material.match(/\S+/g).map(name => [name, name])),
  info_outline: 'outlined/info',
  spinner8: 'own/spinner8',
};

const vectors = { 'ostrel-logo': 'own/ostrel-logo', 'tallivo-care': 'own/tallivo-care' };

/** Pictures in a circle: tinted, or solid in the "reverse" sheets. Their names end in the colour. */
const pictograms = {
  Calendar: 'event',
  Document: 'description',
  Heart: 'favorite',
  Medication: 'medication',
  Person: 'person',
  Sliders: 'tune',
};
const colored = color => Object.fromEntries(Object.entries(pictograms).map(([name, drawing]) => [`${name}-${color}`, drawing]));

/** The design system's sheets: solvance-assets/icons/<sheet>_icons.svg. */
export const sheets = {
  accessibility: {
    'accessibility-outline': 'ion/accessibility',
    'eye-outline': 'ion/eye',
    hearing: 'hearing',
    person: 'accessibility',
  },
  action: {
    'b-comment-outline': 'ion/chatbox',
    'b-eye-outline': 'own/eye-off',
    'e-add-outline': 'ion/add-circle',
    'eye-outline': 'ion/eye',
    'phone-outline': 'ion/call',
    'search-outline': 'ion/search',
    'small-triangle-down': 'arrow_drop_down',
    'trash-can-2-outline': 'ion/trash',
  },
  controls: { pause: 'pause', play: 'play_arrow', stop: 'stop', volume: 'volume_up' },
  data: { 'bar-chart': 'bar_chart', 'pie-chart': 'pie_chart', 'pulse-chart-outline': 'ion/pulse', trend: 'trending_up' },
  editor: {
    ...Object.fromEntries(
      ['align_center', 'align_justify', 'align_left', 'align_right', 'color_text', 'list_bulleted', 'list_numbered'].map(name => [
        name,
        `format_${name}`,
      ]),
    ),
    link: 'link',
    redo: 'redo',
    undo: 'undo',
  },
  events: {
    alarm: 'alarm',
    'calendar-2-outline': 'ion/calendar-clear',
    'clock-outline': 'ion/time',
    'notification-outline': 'ion/notifications',
  },
  files: { 'document-outline': 'ion/document-text', download: 'download', folder: 'folder', 'image-outline': 'ion/image' },
  green: colored('Green'),
  green_reverse: colored('Green'),
  legacy_kvrui: legacy,
  legacy_kvrui_vector: vectors,
  navigation: {
    'arrow-left-outline': 'ion/arrow-back',
    'arrow-right-outline': 'ion/arrow-forward',
    'home-outline': 'ion/home',
    menu: 'menu',
  },
  pink: colored('Pink'),
  pink_reverse: colored('Pink'),
  purple: colored('Purple'),
  purple_reverse: colored('Purple'),
  social: { like: 'thumb_up', 'people-outline': 'ion/people', person: 'person', share: 'share' },
  status: {
    'c-info-outline': 'own/info',
    'check-outline': 'ion/checkmark',
    't-warning': 'warning',
    'verified-outline': 'ion/shield-checkmark',
  },
  system: { 'arrow-left': 'arrow_back', 'arrow-up': 'arrow_upward', questionnaire: 'quiz', settings: 'settings' },
  technology: { computer: 'laptop', phone: 'smartphone', wifi: 'wifi' },
  toggle: { 'c-warning': 'error', 'gear-outline': 'ion/settings', off: 'toggle_off', on: 'toggle_on' },
  transactions: { card: 'credit_card', paid: 'paid', receipt: 'receipt' },
  wellness: {
    'fitness-outline': 'ion/fitness',
    'heart-outline': 'ion/heart',
    'medkit-outline': 'ion/medkit',
    'shield-outline': 'ion/shield-checkmark',
  },
  workforce: { badge: 'badge', 'briefcase-outline': 'ion/briefcase', people: 'group' },
};

/** The older library's sprites, by their path below ostrel-assets. */
export const sprites = {
  'icons/symbol-defs.svg': legacy,
  'icons/vector-icon-defs.svg': vectors,
  'svg/svg-defs.svg': { add: 'add', check: 'check', close: 'close', priority_high: 'priority_high' },
};
