import { Injectable } from '@angular/core';
import type { BlockOptions } from './block';
import { blockTypeOf, type BlockTypeConfig, type WidgetManifest } from './manifest';

/** The configuration of each block type, by type. */
@Injectable()
export class MetaHelperService {
  private readonly blocks = new Map<string, BlockTypeConfig | undefined>();

  addBlock({ componentId, blockConfig }: WidgetManifest): void {
    this.blocks.set(blockTypeOf(componentId), blockConfig);
  }

  getBlockConfig(type: string): BlockTypeConfig | undefined {
    return this.blocks.get(type);
  }

  hasBlockConfig(type: string): boolean {
    return Object.keys(this.getBlockConfig(type) ?? {}).length > 0;
  }

  getInitialConfig(type: string): BlockOptions | undefined {
    const config = this.getBlockConfig(type);
    return config ? config.initialConfig : {};
  }

  hasInitialConfig(type: string): boolean {
    return this.getBlockConfig(type)?.initialConfig !== undefined;
  }

  getBlockEvents(type: string): string[] | undefined {
    const config = this.getBlockConfig(type);
    return config ? config.events : [];
  }

  hasBlockEvents(type: string): boolean {
    return this.getBlockConfig(type)?.events !== undefined;
  }
}
