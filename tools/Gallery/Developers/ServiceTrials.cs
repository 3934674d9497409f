/*
 * Two developer pages that run a service by hand and leave the result in the log. The patch page
 * adds an Apply button, and a click makes an object whose script starts loading the patch. The
 * video page sets up the game's art, language and managers, then leaves a script that polls for
 * videos and shows them one at a time.
 */
using Vantor;
using ZOLT.OTA;

namespace ZOLT.Gallery;

/// <summary>Tries a code patch before it is published.</summary>
public sealed class CodePatchEntry : InterfaceEntry
{
    public override string Name => "developer-patch";

    public override string Summary => "applies the signed code patch that lies in the data folder; the log tells how it went";

    protected override void Fill(SceneObject page)
    {
        page.Engine.Assets.AddSource(ContentFolder.OfGame());
        page.Engine.Part<AppConfig>().Data.ClientDebugOn = true;
        page.Add<Label>(48, 48, 984, 200, label => (label.Style, label.Wraps, label.Text) = (TextStyle.Scene, true, Summary));
        page.Add<Button>(48, 280, 480, 132, static button => button.Text = "Apply").Clicked += () => new SceneObject("Patch").AddScript<CSharpPatchDebug>();
    }

    private sealed class CSharpPatchDebug : Script
    {
        protected override void OnStart() => Engine.Part<CodePatchManager>().DebugLoadHotfixCode();
    }
}

/// <summary>Tries the service of rewarded videos without a game around it.</summary>
public sealed class RewardedVideoEntry : InterfaceEntry
{
    public override string Name => "developer-videos";

    public override string Summary => "shows a rewarded video whenever there is one, and logs each reward";

    protected override void Fill(SceneObject page)
    {
        page.Engine.Assets.Types.Add(typeof(GameArt).Assembly);
        page.Engine.Assets.AddSource(ContentFolder.OfGame());
        page.Engine.Part<GameArt>();
        LumentaLocalization.InitLanguage();
        GameManagers.Add();
        page.AddScript<RewardedVideoTest>();
    }

    private sealed class RewardedVideoTest : Script
    {
        /// <summary>
        /// Made in OnStart, as it needs the engine; OnUpdate relies on that.
        /// </summary>
        private StandInVideos videos = null!;
        private bool isShowing;

        protected override void OnStart() => videos = new StandInVideos(Engine);

        protected override void OnUpdate()
        {
            if (videos.IsAvailable && !isShowing)
            {
                // Set before Show: a callback from within Show would otherwise clear the flag
                // first, and it would then stay true and block further videos.
                isShowing = true;
                videos.Show(failure =>
                {
                    isShowing = false;
                    // A null failure stands for an earned reward. Either way the flag is clear
                    // again, so after a failure the next available video is tried.
                    Engine.Log.Info(failure ?? "Rewarded for a video");
                });
            }
        }
    }
}
