/*
 * Routes messages to the stages, which it keeps in loaded under their template paths. A toggle
 * message goes through Launch, which finds or loads the stage, toggles it and refreshes
 * SceneSwitchManager.IsInStage. A stage that is disabled sends SHARK_STAGE_OUT, and on that
 * message, or on SCENE_LOADED, DestroyStages lets go of them all, so the next opening starts from
 * a new copy.
 */
using Vantor;
using ZOLT.Art;

namespace ZOLT;

/// <summary>Owns the stages of the village: makes each when it is first asked for, and lets all go when one closes or the player goes elsewhere.</summary>
/// <remarks>Every stage's camera has its own light: the village's goes on with the hour meanwhile.</remarks>
public sealed class SharkStageControl : View
{
    private const float PrepareAfter = 4;

    /// <summary>Which message is for which stage.</summary>
    private static readonly Dictionary<string, string> Stages = new()
    {
        [NotiConst.TOGGLE_SHARK_STAGE_FEED] = "stages/Feeding",
        [NotiConst.TOGGLE_SHARK_STAGE_TRAIN] = "stages/Training",
        [NotiConst.TOGGLE_SHARK_STAGE_BREEDING] = "stages/Breeding",
        [NotiConst.TOGGLE_SHARK_STAGE_BREEDING_RESULT_UI] = "stages/Breeding",
    };

    /// <summary>
    /// Keyed by path, not by message, so both breeding messages reach the same stage.
    /// </summary>
    private readonly Dictionary<string, SharkStageBase> loaded = [];

    /// <summary>Whether a stage hides the village.</summary>
    public bool HasStageShown() => loaded.Values.Any(static stage => stage.Alive() && stage.SceneObject.IsActive);

    public override void OnMessage(IMessage message)
    {
        if (message.Name is NotiConst.SHARK_STAGE_OUT or NotiConst.SCENE_LOADED)
        {
            DestroyStages();
        }
        else if (message.Name == NotiConst.SHOW_SHARKINFO_IN_STAGE_FEED)
        {
            StartTimer(message.Name, 1, () => PageManager?.PopUpPage(
                PageEnum.SHARK_FEED_STAGE, PageAnimationType.SHOW_WITHOUT_ANIM, new SimpleObject<string?>(message.Body as string), single: true));
        }
        else if (message is { Name: NotiConst.SOCIAL_TRAINING_END, Body: SimpleObject<FishData, bool> { val1: true } end })
        {
            (Load(Stages[NotiConst.TOGGLE_SHARK_STAGE_TRAIN]) as SharkStageTrain)?.EndTrain(end.val0);
            ShowState();
        }
        else if (Stages.TryGetValue(message.Name, out string? path))
        {
            Launch(path, message.Body, isBeginning: message.Name == NotiConst.TOGGLE_SHARK_STAGE_BREEDING_RESULT_UI);
        }
    }

    protected override void OnCreated()
    {
        // Taking the keys of Stages means that a new entry there is listened to without a change
        // here.
        MessageList.AddRange(
            [.. Stages.Keys, NotiConst.SOCIAL_TRAINING_END, NotiConst.SHOW_SHARKINFO_IN_STAGE_FEED, NotiConst.SHARK_STAGE_OUT, NotiConst.SCENE_LOADED]);
        base.OnCreated();
        StartTimer("Prepare", PrepareAfter, ScallopStage.Prepare);
    }

    private void Launch(string path, object? data, bool isBeginning)
    {
        if (data is false)
        {
            AudioManager.Stop(TrainingPage.Music);
        }

        // Closing only looks a stage up, so a false for one that is not loaded ends here instead
        // of making a copy just to close it. Any other data, null included, loads it.
        if ((data is false ? loaded.GetValueOrDefault(path) : Load(path)) is not { } stage)
        {
            return;
        }

        if (stage is SharkStageBreed breeding)
        {
            // Set before Toggle, so that the stage can read it while it opens, and on each launch,
            // so that no earlier value lingers.
            breeding.IsFromResultUI = isBeginning;
        }

        stage.Toggle(data);
        ShowState();
    }

    private SharkStageBase? Load(string path)
    {
        if (loaded.TryGetValue(path, out SharkStageBase? stage))
        {
            return stage;
        }

        stage = Engine.Assets.Load<Template>(path)?.Copy(SceneObject).GetScript<SharkStageBase>();
        if (stage is null)
        {
            Engine.Log.Error($"The stage \"{path}\" is missing.");
            return null;
        }

        return loaded[path] = stage;
    }

    private void DestroyStages()
    {
        // The stages are copied out and the dictionary emptied first: if destroying a stage sends
        // SHARK_STAGE_OUT and leads back here, the inner call finds nothing and this loop is
        // undisturbed.
        SharkStageBase[] stages = [.. loaded.Values];
        loaded.Clear();
        foreach (SharkStageBase stage in stages.Where(static stage => stage.Alive()))
        {
            stage.SceneObject.Destroy();
        }

        ShowState();
    }

    private void ShowState() => SceneSwitchManager.IsInStage = HasStageShown();
}
