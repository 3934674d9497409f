using System.Numerics;
using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>Points at the building on which it stands while the player's record, or a go button, asks for it.</summary>
public sealed class TutorialBuildingHintView : TutorialHint
{
    private const string Pointer = "village/effects/PointHere";

    /// <summary>Gives the building's record, once it is known.</summary>
    [NotAuthored]
    public Func<BuildingData?> Building { get; set; } = static () => null;

    /// <summary>Looks at once, for a go button that has just led here.</summary>
    public void ForceSync() => SyncTutorialBuildingHint();

    protected override bool IsWanted(TutorialStatusProxy tutorial) => Building() is { } building
        && (GoPlan.IsGoToBuildingHintActive((BuildingType)building.Type, building.Id)
            || (tutorial.IsTutorialActive()
                && (tutorial.IsBuildingHintActive((BuildingType)building.Type) || tutorial.IsBuildingHintActive(building.ConfigId))));

    protected override void Show(bool isOn)
    {
        TutorialHintAsset ??= isOn ? Engine.Assets.Load<Template>(Pointer)?.Copy(SceneObject) : null;
        if (isOn && SceneObject.GetScriptInParents<BoxCollider>() is { } box)
        {
            TutorialHintAsset?.Transform.Position = box.Transform.PointToWorld(box.Center + new Vector3(0, box.Size.Y / 2, 0));
        }

        base.Show(isOn);
    }
}

/// <summary>Points at an element of a page and lights it up while the player's record asks for that.</summary>
public sealed class TutorialUIHintView : TutorialHint
{
    private const string Highlight = "pages/Tutorial/Highlight";

    private readonly List<SceneObject> lights = [];
    private TutorialHotArea? lesson;

    /// <summary>The name under which lessons know the element.</summary>
    public string UI { get; set; } = "";

    /// <summary>What lights up; none means the element itself.</summary>
    public List<SceneObject> UIImages { get; set; } = [];

    /// <summary>Rests while a lesson points here with a fin and a light of its own.</summary>
    public void GiveWay(TutorialHotArea to)
    {
        lesson = to;
        SyncTutorialBuildingHint();
    }

    protected override void OnStart()
    {
        if (TutorialHintAsset is null)
        {
            Engine.Log.Error($"Missing TutorialHintAsset in {SceneObject.Name}");
            return;
        }

        base.OnStart();
    }

    protected override bool IsWanted(TutorialStatusProxy tutorial) =>
        lesson.OrNull() is not { IsRunning: true } && tutorial.IsTutorialActive() && tutorial.IsUIHintActive(UI);

    protected override void Show(bool isOn)
    {
        base.Show(isOn);
        if (isOn && lights.Count == 0)
        {
            lights.AddRange(UIImages.DefaultIfEmpty(SceneObject).Select(image => Engine.Assets.Load<Template>(Highlight)!.Copy(image)));
        }

        lights.ForEach(light => light.Active = isOn);
    }
}

/// <summary>Hides an element of a page while a lesson asks for that. It lives on, too small to be seen, under a name that no lesson finds.</summary>
public sealed class TutorialHideUIView : TutorialHint
{
    private const string Suffix = "_HiddenByTutorial";

    private (Vector3 Scale, string Name)? hidden;

    public string UI { get; set; } = "";

    /// <summary>Players of this level have seen everything.</summary>
    public int DisableInLevel { get; set; } = 60;

    protected override bool IsWanted(TutorialStatusProxy tutorial) =>
        tutorial.IsTutorialActive() && tutorial.IsUIHintActive(UI) && DataManager.PlayerStatus?.Level < DisableInLevel;

    protected override void Show(bool isOn)
    {
        SceneObject element = TutorialHintAsset ?? SceneObject;
        if (isOn != hidden.HasValue)
        {
            (Vector3, string) before = (element.Transform.LocalScale, element.Name);
            (element.Transform.LocalScale, element.Name) = hidden ?? (Vector3.Zero, element.Name + Suffix);
            hidden = isOn ? before : null;
            element.GetScript<Animator>()?.Enabled = !isOn;
        }
    }
}

/// <summary>Keeps an object in step with the tutorial's record, once a second.</summary>
public abstract class TutorialHint : Base
{
    private const float Period = 1;

    /// <summary>What is shown and hidden.</summary>
    public SceneObject? TutorialHintAsset { get; set; }

    protected override void OnStart()
    {
        SyncTutorialBuildingHint();
        StartTimer(nameof(SyncTutorialBuildingHint), Period, SyncTutorialBuildingHint, Period);
    }

    protected abstract bool IsWanted(TutorialStatusProxy tutorial);

    protected virtual void Show(bool isOn) => TutorialHintAsset.OrNull()?.Active = isOn;

    protected void SyncTutorialBuildingHint()
    {
        if (DataManager.TutorialStatus is { } tutorial)
        {
            Show(IsWanted(tutorial));
        }
    }
}
