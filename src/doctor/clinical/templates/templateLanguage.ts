/**
 * The language of note templates: a report in plain text with `{one|other}` choices, `[fields]` and `((hints))`.
 * The backend numbers a body in the same way, and its answers go by these ids.
 */
interface TextNode {
  type: "text";
  text: string;
}

export interface FieldNode {
  type: "field";
  id: string;
  label: string;
}

interface ChoiceNode {
  type: "choice";
  id: string;
  options: TemplateOption[];
}

export interface TemplateOption {
  raw: string;
  label: string;
  parts: (TextNode | FieldNode)[];
}

export type TemplateNode = TextNode | FieldNode | ChoiceNode | { type: "hint"; text: string };

/** By id: the text of a field, and for a choice the place of its option, "0" being the first. */
export type TemplateValues = Readonly<Record<string, string>>;

const FIELD = /\[([^[\]\n]+)\]/g;
const CONSTRUCT = /\(\((?<hint>[\s\S]*?)\)\)|\{(?<choice>[^{}|]*\|[^{}]*)\}|\[(?<field>[^[\]\n]+)\]/g;

/** What a pattern finds, read by `nodeOf`, and the text around it. */
function scan<Node>(text: string, pattern: RegExp, nodeOf: (found: RegExpExecArray) => Node) {
  const nodes: (Node | TextNode)[] = [];
  let end = 0;
  const takeTextUpTo = (place: number) => {
    if (place > end) nodes.push({ type: "text", text: text.slice(end, place) });
  };
  for (const found of text.matchAll(pattern)) {
    takeTextUpTo(found.index);
    nodes.push(nodeOf(found));
    end = found.index + found[0].length;
  }
  takeTextUpTo(text.length);
  return nodes;
}

const fieldNode = (id: number, label: string): FieldNode => ({
  type: "field",
  id: String(id),
  label: label.trim(),
});

/** Inside an option there are only fields: anything else is text. */
function parseOptionFields(option: string, firstId: number) {
  let nextId = firstId;
  const parts = scan(option, FIELD, ([, label]) => fieldNode(nextId++, label!));
  return { parts, nextId };
}

/** Of two constructs that overlap, the one that begins first wins. */
export function parseTemplate(body = ""): TemplateNode[] {
  let nextId = 1;
  function optionOf(raw: string): TemplateOption {
    const option = parseOptionFields(raw, nextId);
    nextId = option.nextId;
    return { raw, label: raw.trim() || "(nada)", parts: option.parts };
  }
  return scan(body, CONSTRUCT, ({ groups }): TemplateNode => {
    const { hint, choice, field } = groups!;
    if (hint !== undefined) return { type: "hint", text: hint.trim() };
    if (field !== undefined) return fieldNode(nextId++, field);
    return { type: "choice", id: String(nextId++), options: choice!.split("|").map(optionOf) };
  });
}

export const defaultTemplateValues = (nodes: TemplateNode[]): TemplateValues =>
  Object.fromEntries(nodes.filter((node) => node.type === "choice").map(({ id }) => [id, "0"]));

export const selectedOption = ({ id, options }: ChoiceNode, values: TemplateValues) =>
  options[Number(values[id] ?? 0)] ?? options[0]!;

/** An option as a list shows it: its fields are filled in beside the list. */
export const optionTitle = ({ label }: TemplateOption) => label.replace(FIELD, "…");

/** What goes into the report: no hints, and of each choice the option chosen. */
const reported = (nodes: TemplateNode[], values: TemplateValues) =>
  nodes.flatMap((node) => {
    if (node.type === "hint") return [];
    return node.type === "choice" ? selectedOption(node, values).parts : [node];
  });

export const missingTemplateFields = (nodes: TemplateNode[], values: TemplateValues) =>
  reported(nodes, values).filter(
    (node): node is FieldNode => node.type === "field" && !values[node.id]?.trim(),
  );

/** The report, without the gaps that hints and empty options leave. */
export function renderTemplate(nodes: TemplateNode[], values: TemplateValues): string {
  return reported(nodes, values)
    .map((node) => (node.type === "text" ? node.text : values[node.id]?.trim() || "___"))
    .join("")
    .replace(/[ \t]{2,}/g, " ")
    .replace(/[ \t]+(?=[.,;:])/g, "")
    .replace(/[ \t]+\n/g, "\n")
    .replace(/\n{3,}/g, "\n\n")
    .trim();
}
