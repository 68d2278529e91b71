import { Redirect } from 'expo-router';

import { useRouteParams } from '@/kit/frames/useRouteParams';

import { ActivationsPanel } from './activations/ActivationsPanel';
import { AdminPage } from './page/AdminPage';

// The screens of the staff area: one for each tab, and one for all other pages.

export const AdminHome = () => <AdminPage tab path="/admin" title="لوحة التحكم" />;
export const AdminUsers = () => <AdminPage tab path="/admin/users" />;
export const AdminTickets = () => <AdminPage tab path="/admin/tickets" />;
export const AdminSuggestions = () => <AdminPage tab path="/admin/suggestions" />;
export const AdminReports = () => <AdminPage tab path="/admin/reports" />;
export const AdminActivations = () => (
  <AdminPage tab path="/admin/activations" extra={<ActivationsPanel />} />
);

export function AdminAnyPage() {
  const { path = '' } = useRouteParams('path');
  const staffPath = path.startsWith('/admin') ? path : '/admin';
  return <AdminPage key={staffPath} path={staffPath} />;
}

/** Redirects an old address, which is still in older messages to the staff. */
export const Activations = () => <Redirect href="/admin/activations" />;
