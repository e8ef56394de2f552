import type { ReactNode } from "react";
import { Card } from "@/ui/Card";

export function TabCard({ title, children }: { title?: string; children: ReactNode }) {
  return (
    <Card className="flex flex-col gap-3 p-4">
      {title && <h2 className="font-bold wrap-break-word">{title}</h2>}
      {children}
    </Card>
  );
}
