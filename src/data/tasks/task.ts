export interface Task {
  _id: string;
  title: string;
  notes: string;
  /** An instant in UTC. */
  dueDate: string;
  location: string;
  /** Absent for a task that is not done. */
  completed?: boolean;
}

export type NewTask = Omit<Task, '_id' | 'completed'>;

/** The fields of a task that its form can change. */
export type TaskDetails = Omit<Task, 'completed'>;
