/*
 * Supplies gallery sections that show a shelf, task cards and a loading skeleton from fixed sample
 * data. The task cards all draw on one sample task. The state for a single tasker spreads that
 * task into a copy and cuts its people to the first, so the shared object stays unchanged for the
 * states beside it.
 */
import { NavigationContainer } from '@react-navigation/native';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import { Icon } from '@/components/images/Icon';
import { ObjectHeading } from '@/components/services/ObjectHeading';
import { Shelf } from '@/components/services/Shelf';
import { AcceptedTaskerCard } from '@/components/taskers/AcceptedTaskerCard';
import { ListAcceptedTasker } from '@/components/taskers/ListAcceptedTasker';
import { TaskCard } from '@/components/tasks/TaskCard';
import { TaskListSkeleton } from '@/components/tasks/TaskListSkeleton';
import type { Task } from '@/lib/records/task';
import { store } from '@/state/store';
import type { GallerySection } from '../section';

const text = (en: string) => ({ en, vi: en, th: en, ko: en, id: en, ms: en });
/**
 * The second person has neither a rating nor a leader flag, so the list also shows a tasker
 * without them. Order matters: the single card takes the first.
 */
const PEOPLE = [
  { taskerId: 'ha', name: 'Nguyễn Thu Hà', taskDone: 240, avgRating: 4.8, isLeader: true },
  { taskerId: 'lan', name: 'Trần Ngọc Lan', taskDone: 12 },
];
/**
 * The cast through unknown keeps TypeScript from comparing these fields with Task, so a change to
 * that type raises no error here.
 */
const TASK = {
  _id: 'task',
  service: { _id: 'cleaning', name: 'CLEANING', text: text('Home cleaning') },
  status: 'CONFIRMED',
  date: '2026-03-12T07:00:00Z',
  duration: 3,
  address: '27 Trần Quang Diệu, Phường 14, Quận 3, Hồ Chí Minh',
  cost: 240_000,
  acceptedTasker: PEOPLE,
} as unknown as Task;

/**
 * Every use mounts a navigation container of its own, but all of them share the app's one store.
 */
const App = ({ children }: { children: ReactNode }) => (
  <NavigationContainer>
    <Provider store={store}>{children}</Provider>
  </NavigationContainer>
);

export const sections: GallerySection[] = [
  {
    title: 'Shelf',
    states: {
      'things to choose': (
        <Shelf
          things={['Cleaning', 'Laundry', 'Sofa', 'Cooking', 'Moving'].map((label) => ({
            key: label,
            label,
            object: <Icon name="icBox" size={40} />,
            onPress: () => {},
          }))}
        />
      ),
      'over a card': <ObjectHeading title="Your booking" />,
    },
  },
  {
    title: 'A task',
    states: {
      TaskCard: (
        <App>
          <TaskCard task={TASK} index={0} onPress={() => {}} />
        </App>
      ),
      'one tasker, a team': (
        <App>
          <AcceptedTaskerCard dataTask={{ ...TASK, acceptedTasker: PEOPLE.slice(0, 1) } as Task} />
          <ListAcceptedTasker dataTask={TASK} />
        </App>
      ),
      'on its way': <TaskListSkeleton />,
    },
  },
];
