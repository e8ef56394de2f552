import { defaultTemplateValues, parseTemplate, type TemplateValues } from "./templateLanguage";
import type { ListedTemplate } from "./templateSearch";

/** What is being filled in from a template. */
export interface OpenTemplate {
  /** A copy for each opening, which tells it from the one before. */
  template: ListedTemplate;
  values: TemplateValues;
  /** What the AI has filled in, or why it hasn't. */
  status: string;
}

export const freshlyOpened = (template: ListedTemplate): OpenTemplate => ({
  template: { ...template },
  values: defaultTemplateValues(parseTemplate(template.body)),
  status: "",
});
