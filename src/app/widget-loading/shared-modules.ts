// A file of its own, loaded by import(): the table keeps every export of these packages alive, which the first screen need not wait for.
// "whole/…" passes everything on from packages and rooms whose index the app also imports: taken as one object here, that index would
// otherwise pull all that it names into the first load.
// Bundles are built against the keys in shared-keys.json, which a test holds equal to these.
// The loader of the bundles.
import 'systemjs/dist/system.min.js';
import 'systemjs/dist/extras/named-register.min.js';
import * as cdk from '@angular/cdk';
import * as dragDrop from '@angular/cdk/drag-drop';
import * as layout from '@angular/cdk/layout';
import * as common from '@angular/common';
import * as http from '@angular/common/http';
import * as core from '@angular/core';
import * as forms from '@angular/forms';
import * as platformBrowser from '@angular/platform-browser';
import * as router from '@angular/router';
import * as ionic from './whole/ionic';
import * as inAppBrowser from './whole/in-app-browser';
import * as dateFunctions from './whole/date-fns';
import dayjs from 'dayjs';
import * as records from './whole/records';
import jsonata from 'jsonata';
import * as nanoid from 'nanoid';
import * as dragAndDrop from 'ngx-drag-drop';
import * as rxjs from 'rxjs';
import * as operators from 'rxjs/operators';
import * as ostrelos from './whole/ostrelos';
import * as solvance from './whole/solvance';
import * as widgetCore from './whole/widget-core';

/** The app's own loaded modules, under the names by which widget bundles import them. */
export const SHARED_WIDGET_MODULES: Record<string, object> = {
  '@angular/core': core,
  '@angular/common': common,
  '@angular/forms': forms,
  rxjs,
  'ostrelos-ui-components': ostrelos,
  'date-fns': dateFunctions,
  '@angular/common/http': http,
  '@angular/router': router,
  'rxjs/operators': operators,
  '@angular/cdk': cdk,
  '@angular/cdk/drag-drop': dragDrop,
  '@angular/cdk/layout': layout,
  'trdx-ostrelos-ui-widget-core': widgetCore,
  jsonata: { default: jsonata },
  'es-toolkit/compat': records,
  'ngx-drag-drop': dragAndDrop,
  nanoid,
  'ostrelos-ui-components/experimental-solvance': solvance,
  '@angular/platform-browser': platformBrowser,
  '@ionic/angular': ionic,
  'in-app-browser': inAppBrowser,
  dayjs: { default: dayjs },
};
