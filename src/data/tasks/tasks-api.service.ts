import { inject, Injectable } from '@angular/core';
import { ApiService } from '~/mobile-platform';
import type { Observable } from 'rxjs';
import type { NewTask, Task, TaskDetails } from './task';

@Injectable({ providedIn: 'root' })
export class TasksApiService {
  private readonly api = inject(ApiService);

  loadTasks(): Observable<Task[]> {
    return this.api.getList('proxy/tasks');
  }

  loadTask(id: string): Observable<Task> {
    return this.api.getRecord('proxy/task', '_id', { params: { id } });
  }

  updateTask(task: Task | TaskDetails): Observable<Task> {
    return this.api.patch('proxy/task', task);
  }

  createTask(task: NewTask): Observable<Task> {
    return this.api.create('proxy/task', task);
  }

  deleteTask(id: string): Observable<unknown> {
    return this.api.delete('proxy/task', { params: { id } });
  }
}
