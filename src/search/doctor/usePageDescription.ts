import { useEffect } from "react";

/** What tabs and search engines say of the page. What they said before comes back when it closes. */
export function usePageDescription(title: string, description: string) {
  useEffect(() => {
    const meta = document.querySelector<HTMLMetaElement>('meta[name="description"]');
    const before = { title: document.title, description: meta?.content ?? "" };
    document.title = title;
    if (meta) meta.content = description;
    return () => {
      document.title = before.title;
      if (meta) meta.content = before.description;
    };
  }, [title, description]);
}
