using Vantor;

namespace ZOLT;

/// <summary>
/// Plays a film in the <see cref="TextureView"/> beside it, on the one player that all pages share. Sends
/// "FailedToPlayLocalVideo" when no picture comes.
/// </summary>
public sealed class GlobalVideoPlayer : Base
{
    private const float PatienceSeconds = 1;

    /// <summary>The path of a <see cref="VideoClip"/>.</summary>
    public string ClipURL { get; set; } = "";

    public bool Loop { get; set; } = true;

    /// <summary>Transparent until the first picture.</summary>
    public PictureTexture TargetTexture { get; } = new(new Picture(1, 1));

    private SharedPlayer Shared => Engine.Part<SharedPlayer>();

    protected override void OnStart()
    {
        SceneObject.GetScript<TextureView>()?.Texture = TargetTexture;
        VideoPlayer player = Shared.Start();
        player.Clip = Engine.Assets.Load<VideoClip>(ClipURL);
        player.Target = TargetTexture;
        player.Loops = Loop;
        player.Play();
        StartTimer(nameof(CheckPicture), PatienceSeconds, CheckPicture);
    }

    protected override void OnDestroyed()
    {
        // A page that came later may have its own film running by now.
        if (Shared.Player.OrNull() is { } player && player.Target == TargetTexture)
        {
            player.SceneObject.Destroy();
        }
    }

    private void CheckPicture()
    {
        Picture picture = TargetTexture.Picture;
        Color32 middle = picture[picture.Width / 2, picture.Height / 2];
        Engine.Log.Debug($"CheckVideoPixelColor = {middle}");
        if (middle == default)
        {
            facade.SendMessageCommand(NotiConst.FAILED_TO_PLAY_LOCAL_VIDEO);
        }
    }

    private sealed class SharedPlayer
    {
        public VideoPlayer? Player { get; private set; }

        /// <summary>Ends the film that runs, with its sound.</summary>
        public VideoPlayer Start()
        {
            Player.OrNull()?.SceneObject.Destroy();
            SceneObject holder = new("Video player");
            holder.AddScript<SoundSource>();
            return Player = holder.AddScript<VideoPlayer>(static player => player.PlaysAtStart = false);
        }
    }
}
