namespace ZOLT;

/// <summary>Switches its object off while a developer places the sections on the globe.</summary>
public sealed class TrialDisableViewInEditorMode : Base
{
    protected override void OnStart()
    {
        if (TrialManager.TrialBattleConfiguration.GpsEditMode)
        {
            SceneObject.Active = false;
        }
    }
}
