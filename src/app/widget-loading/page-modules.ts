// The packages that most blocks need, in a script that loads beside the first page: importing them as objects keeps all their
// exports, also unused ones. The files in "whole" re-export packages and folders whose index the app imports, too: as an object,
// that index would pull everything that it names into the first load.
import * as cdk from '@angular/cdk';
import * as layout from '@angular/cdk/layout';
import * as common from '@angular/common';
import * as http from '@angular/common/http';
import * as core from '@angular/core';
import * as forms from '@angular/forms';
import * as platformBrowser from '@angular/platform-browser';
import * as router from '@angular/router';
import jsonata from 'jsonata';
import * as rxjs from 'rxjs';
import * as operators from 'rxjs/operators';
import * as inAppBrowser from './whole/in-app-browser';
import * as solvance from './whole/solvance';
import * as widgetCore from './whole/widget-core';

export const PAGE_MODULES: Record<string, object> = {
  '@angular/cdk': cdk,
  '@angular/cdk/layout': layout,
  '@angular/common': common,
  '@angular/common/http': http,
  '@angular/core': core,
  '@angular/forms': forms,
  '@angular/platform-browser': platformBrowser,
  '@angular/router': router,
  'in-app-browser': inAppBrowser,
  jsonata: { default: jsonata },
  'ostrelos-ui-components/experimental-solvance': solvance,
  rxjs,
  'rxjs/operators': operators,
  'trdx-ostrelos-ui-widget-core': widgetCore,
};
