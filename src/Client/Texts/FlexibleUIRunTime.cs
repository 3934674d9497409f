using Vantor;

namespace ZOLT;

/// <summary>Runs the steps that the view beside it has handed over, so that a preview can drive them without knowing the view.</summary>
public sealed class FlexibleUIRunTime : Script
{
    [NotAuthored]
    public Action? Started { get; set; }

    [NotAuthored]
    public Action? Updated { get; set; }

    [NotAuthored]
    public Action? OnRefresh { get; set; }

    [NotAuthored]
    public Action? OnNextStep { get; set; }

    public void Refresh() => OnRefresh?.Invoke();

    public void NextStep() => OnNextStep?.Invoke();

    protected override void OnStart() => Started?.Invoke();

    protected override void OnUpdate() => Updated?.Invoke();
}

/// <summary>Hands a view's steps to the <see cref="FlexibleUIRunTime"/> on its object.</summary>
public static class FlexibleUIRunTimeExtension
{
    public static FlexibleUIRunTime GetFlexibleUIRunTime(this View view) => view.SceneObject.GetScript<FlexibleUIRunTime>()!;

    public static void SetFlexibleUIOnStart(this View view, Action step) => view.GetFlexibleUIRunTime().Started = step;

    public static void SetFlexibleUIOnUpdate(this View view, Action step) => view.GetFlexibleUIRunTime().Updated = step;

    public static void SetFlexibleUIOnRefresh(this View view, Action step) => view.GetFlexibleUIRunTime().OnRefresh = step;
}
