import { CircleCheck } from "lucide-react";
import type { ReactNode } from "react";
import { Card } from "@/ui/Card";
import { classes } from "@/ui/classes";
import { arrive } from "@/ui/display/takeFocus";
import { Outcome } from "@/ui/Outcome";

interface SuccessCardProps {
  title: string;
  text: string;
  className?: string;
  children: ReactNode;
}

export function SuccessCard({ title, text, className = "max-w-lg", children }: SuccessCardProps) {
  return (
    <Card className={classes("mx-auto flex w-full flex-col items-center gap-6 p-5 py-10 sm:p-10", className)}>
      <Outcome icon={CircleCheck} tone="success" title={title} titleAs="h1" titleRef={arrive} text={text} />
      {children}
    </Card>
  );
}
