using System.Numerics;
using Vantor;
using ZOLT.Art;

namespace ZOLT;

/// <summary>Introduces a section: scenes play, and with the last one a dialog tells about the place.</summary>
public sealed class TrialSectionIntroUI : PopupUIPanel
{
    private string sectionID = "";
    private bool isDialogTriggered;
    private TutorialTimelineDirectorHelper? scenes;

    /// <summary>Where the scenes play.</summary>
    public SceneObject Stage { get; set; } = null!;

    public override void SetArg(object? argObj)
    {
        sectionID = Need<string>(argObj);
        TrialBattleSectionConfig? section = TrialManager.TrialBattleConfiguration.GetSectionConfig(sectionID);
        if (section?.SectionIntroAsset?.Copy(Stage) is { } intro)
        {
            scenes = intro.GetScriptInTree<TutorialTimelineDirectorHelper>();
            intro.GetScriptInTree<TrialIntroIsland>()?.Show(section.Island);
        }
    }

    /// <remarks>Without scenes the dialog comes at once: the page has no other way out.</remarks>
    protected override void OnUpdate()
    {
        if (!isDialogTriggered && (scenes is null || scenes.IsPlayingFinalTimeline))
        {
            isDialogTriggered = true;
            PageManager?.PopUpPage(
                PopUpLayer.NORMAL_HIGH, PageEnum.TRIAL_SECTION_INTRO_DIALOG, PageAnimationType.SHOW_FROM_RIGHT, new SimpleObject<string?>(sectionID),
                single: true);
        }
    }
}

/// <summary>Holds the island that an introduction is about.</summary>
public sealed class TrialIntroIsland : Script
{
    private const float Lean = 32;

    /// <summary>Units of the page for each unit of the model.</summary>
    public float Size { get; set; } = 140;

    public void Show(IslandSight sight)
    {
        GlobeIsland island = new SceneObject("Model", SceneObject).AddScript<GlobeIsland>(model => (model.Sight, model.Part) = (sight, IslandPart.Alone));
        island.Transform.LocalScale = new Vector3(Size);
        island.Transform.LocalRotation = Angles.ToRotation(-Lean, 0, 0) * Angles.LookRotation(Vector3.UnitY, -Vector3.UnitZ);
    }
}
