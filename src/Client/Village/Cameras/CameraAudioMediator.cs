namespace ZOLT;

/// <summary>Sounds of the camera's flights; the music steps back while something is in focus.</summary>
public sealed class CameraAudioMediator : AudioMediator
{
    private const float Seconds = 0.1f;

    protected override Type Rank => Type.CAMERA;

    public override void Trigger(string trigger)
    {
        switch (trigger)
        {
            case NotiConst.VILLAGE_CAMERA_ON_FOCUS:
                PlaySound("ZOLTUICameraFocusOs");
                TurnUpBGM("SS_UI_OPEN", Seconds);
                break;
            case NotiConst.VILLAGE_CAMERA_RELEASE:
                PlaySound("ZOLTUICameraReleaseOs");
                TurnDownBGM("SS_UI_CLOSE", Seconds);
                break;
        }
    }
}
