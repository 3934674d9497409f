/*
 * Runs the mark of one section on the globe: whether it is seen, how large it is and which effects
 * play. OnCreated makes the place component, Register then binds the owner and copies the effects,
 * and only after that can Refresh read the section's state. Messages switch the focus and harvest
 * effects, a timer follows farming, and ManageUpdate eases the size.
 */
using System.Numerics;
using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>The sight on the island of a section: hidden until the player gets there, larger while the globe has turned to it.</summary>
public sealed class TrialSectionLandMarkView : View
{
    private const float FocusedSize = 1.2f;
    private const float GrowSeconds = 0.35f;
    private const string Check = "Check farm";

    private readonly List<(TrialLandmarkVfxConfig.Type Type, TrialSectionLandMarkVfxView View)> effects = [];
    private TrialSectionView section = null!;
    private OnEarthObjectView place = null!;
    private Vector3 baseScale;
    /// <summary>
    /// Linear progress from 0, at rest, to 1, focused; easing is applied only when the scale is
    /// worked out.
    /// </summary>
    private float grown;
    /// <summary>
    /// Numbers the timers, so that each harvest has one under its own name.
    /// </summary>
    private int harvests;
    private bool isFocused;
    /// <summary>
    /// Starts false to match the effects, which Init hides; the first check then acts only if the
    /// land is producing.
    /// </summary>
    private bool isProducing;

    /// <summary>
    /// Harvest messages are matched by area, not by section id.
    /// </summary>
    private string Area => DataManager.GameConfigCollection.GetTrialConfig().GetAreaID(section.SectionId!);

    public OnEarthObjectView GetGpsController() => place;

    public void Register(TrialSectionView owner)
    {
        section = owner;
        place.earthposition = owner.SceneObject.Parent!.Transform.Position;
        CreateVfxs();
    }

    public void Refresh()
    {
        TrialSectionView.SectionVisualState state = section.SectionState;
        SceneObject.Active = state != TrialSectionView.SectionVisualState.LOCK;
        UpdateVfxVisible(TrialLandmarkVfxConfig.Type.Battle, state == TrialSectionView.SectionVisualState.CURRENT);
        StartTimer(Check, 0, CheckProducingState, 1);
    }

    public override void OnMessage(IMessage message)
    {
        if (message.Name == NotiConst.TRIAL_FOCUS_CAMERA_FINISH)
        {
            // News of another section, or a body of another type, gives false and so takes the
            // highlight away.
            isFocused = (message.Body as TrialWorldFocusData)?.SectionId == section.SectionId;
            UpdateVfxVisible(TrialLandmarkVfxConfig.Type.FocusHighlight, isFocused);
        }
        else if (message.Body is SimpleObject<string, long> { val0: var field, val1: var amount } && field == Area)
        {
            UpdateVfxVisible(TrialLandmarkVfxConfig.Type.Harvest, true, amount);

            // Each harvest hides the sign after its time, whatever has come since, and also while the player is in the village.
            StartTimer(
                $"Hide harvest {++harvests}", VillageSettings.Instance.Village.produceShowingTimeS,
                () => UpdateVfxVisible(TrialLandmarkVfxConfig.Type.Harvest, false));
        }
    }

    public override void ManageUpdate()
    {
        base.ManageUpdate();
        float wanted = isFocused ? 1 : 0;
        if (grown != wanted)
        {
            // The whole way takes 0.35 seconds: a frame of 0.07 seconds moves it by 0.2.
            grown = Blend.Towards(grown, wanted, Engine.Time.FrameTime / GrowSeconds);
            // Always reckoned from the base scale, so nothing adds up over frames. BackOut
            // overshoots, so the mark briefly passes 1.2 before it settles.
            Transform.LocalScale = baseScale * float.Lerp(1, FocusedSize, Easing.BackOut.At(grown));
        }
    }

    protected override void OnCreated()
    {
        MessageList.AddRange([NotiConst.TRIAL_FOCUS_CAMERA_FINISH, NotiConst.TRIAL_FARM_NEW_HARVESTABLE]);
        base.OnCreated();
        // Read before any growth is applied, since each later size is a multiple of it.
        baseScale = Transform.LocalScale;
        place = SceneObject.AddScript<OnEarthObjectView>(view => view.ControlRotation = false);
    }

    protected override void OnStart() => RegisterUpdateScript();

    private void CreateVfxs()
    {
        foreach (TrialLandmarkVfxConfig config in section.Section!.LandmarkVfxs)
        {
            // An entry without a template is passed over.
            if (config.Effect?.Copy(SceneObject) is not { } effect)
            {
                continue;
            }

            effect.Transform.LocalPosition = config.Offset;
            effect.Transform.LocalScale = new Vector3(config.Scale_XY, config.Scale_XY, config.Scale_Z);
            effect.Transform.LocalAngles = new Vector3(config.Yaw, config.Pitch, config.Roll);
            foreach (GlobeMarker marker in effect.GetScriptsInTree<GlobeMarker>(includeInactive: true))
            {
                // A click on any marker in the effect, even one that is inactive now, goes to the
                // section.
                marker.Clicked = section.OnClick;
            }

            TrialSectionLandMarkVfxView view = effect.GetScript<TrialSectionLandMarkVfxView>()!;
            // Hidden before it joins the list, so it shows only once UpdateVfxVisible asks for it.
            view.Init();
            effects.Add((config.VisualType, view));
        }
    }

    private void UpdateVfxVisible(TrialLandmarkVfxConfig.Type type, bool visible, object? value = null)
    {
        // Several effects may share a type and switch together; a type with none does nothing.
        foreach ((_, TrialSectionLandMarkVfxView view) in effects.Where(effect => effect.Type == type))
        {
            // Data goes first, because the harvest view reads it while being switched on. Hiding
            // without a value also clears the old one.
            view.SetData(value);
            view.SetActive(visible);
        }
    }

    private void CheckProducingState()
    {
        bool isMaking = DataManager.FamilyFarm!.IsAreaProducing(Area);
        // Acts on changes only, so a running effect is not switched on again at each check.
        if (isMaking != isProducing)
        {
            isProducing = isMaking;
            UpdateVfxVisible(TrialLandmarkVfxConfig.Type.Farming, isMaking);
        }
    }
}
