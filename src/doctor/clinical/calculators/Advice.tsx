import { Check } from "lucide-react";

export function Advice({ title, items = [] }: { title: string; items?: string[] }) {
  return (
    <div>
      <h3 className="mb-2 font-bold">{title}</h3>
      <ul className="space-y-1.5">
        {items.map((item, place) => (
          <li key={place} dir="auto" className="flex gap-2">
            <Check size={16} aria-hidden className="mt-1 shrink-0 text-brand" />
            {item}
          </li>
        ))}
      </ul>
    </div>
  );
}
