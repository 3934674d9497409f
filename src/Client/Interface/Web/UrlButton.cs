using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>Lets the button beside it open a page of the web. Without such an address the button hides.</summary>
public sealed class UrlButton : Base
{
    /// <summary>"{PLAYER_ID}" stands for the player's profile.</summary>
    public string url { get; set; } = "";

    private Uri? Address =>
        Uri.TryCreate(url.Replace("{PLAYER_ID}", Uri.EscapeDataString(DataManager.ProfileId ?? "")), UriKind.Absolute, out Uri? address)
        && address.IsOfTheWeb() ? address : null;

    public void OpenUrl()
    {
        if (Address is { } address)
        {
            Engine.Platform.OpenAddress(address);
            AudioManager.Play("ZOLTUIPediaSwitchOs");
        }
    }

    protected override void OnStart()
    {
        SceneObject.GetScript<PressWidget>().AddButtonClickEvent(OpenUrl);
        SceneObject.Active = Address is not null;
    }
}
