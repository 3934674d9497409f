namespace ZOLT;

/// <summary>Says something in passing.</summary>
public sealed class TutorialActionData_Hint : TutorialActionData
{
    /// <summary>A key of the texts, with the step's id in the place of {0}.</summary>
    public string HintLocalization = "TUTORIAL_DEFUALT_HINT_{0}";

    public override void Excute(IGameplayInfo info, Base call) =>
        call.facade.ShowHint(string.Format(null, HintLocalization, Id));
}

/// <summary>Keeps the next start out of the village, for lessons that take the player somewhere else.</summary>
public sealed class TutorialActionData_BlockVillageScene : TutorialActionData
{
    public bool ShouldBlockVillage = true;

    public override void Excute(IGameplayInfo info, Base call) => call.SceneSwitchManager.BlockVillageScene = ShouldBlockVillage;
}

/// <summary>Moves the village's camera to something, found by its path as <see cref="TutorialTargets"/> reads it.</summary>
public sealed class TutorialActionData_VillageCameraFocusGameObject : TutorialActionData
{
    public string ObjectName = "";

    /// <summary>0 for the nearest zoom, 1 for the farthest.</summary>
    public float FocusDistance;

    public float OffSetX;
    public float OffSetY;
    public float OffSetZ;

    public override void Excute(IGameplayInfo info, Base call)
    {
        if (ObjectName.Length > 0)
        {
            call.CameraManager?.VillageFreeController?.MoveTo(new VillageFocusCameraData
            {
                TargetObj = TutorialTargets.Find(call.Engine, ObjectName),
                ZPercent = FocusDistance,
                OffsetX = OffSetX,
                OffsetY = OffSetY,
                OffsetZ = OffSetZ,
            });
        }
    }
}

/// <summary>Lights up the area of the globe that comes next, or no longer.</summary>
public sealed class TutorialActionData_HighlightArea : TutorialActionData
{
    public eMode Mode;

    public enum eMode
    {
        ON = 0,
        OFF = 1,
    }

    public override void Excute(IGameplayInfo info, Base call) => call.facade.SendMessageCommand(NotiConst.ARENA_HIGHLIGHT_AREA, Mode == eMode.ON);
}

public sealed class TutorialActionData_UnlockLandmark : TutorialActionData
{
    public int LandMarkId;

    public override void Excute(IGameplayInfo info, Base call) => call.facade.SendMessageCommand(NotiConst.UNLOCK_LAND_MARK, LandMarkId);
}
