namespace Vantor;

/// <summary>Shows a film in a texture, which stays as it is, transparent when new, until the first picture.</summary>
public sealed class VideoPlayer : Playback
{
    private Picture? shown;

    public VideoClip? Clip { get; set; }

    public PictureTexture? Target { get; set; }

    public override float Seconds => Clip.Alive() ? Clip.Pictures.Count / Clip.Rate : 0;

    protected override void Show(float place)
    {
        if (Clip.Alive() && Target.Alive())
        {
            Picture picture = Clip.Pictures[Math.Min((int)(place * Clip.Pictures.Count), Clip.Pictures.Count - 1)];
            if (picture != shown)
            {
                shown = picture;
                Target.Changed(picture);
            }
        }
    }

    protected override void Pass(float from, float to, bool withStart)
    {
        if (withStart)
        {
            SceneObject.GetScript<SoundSource>()?.PlayOnce(Clip?.Sound);
        }
    }
}
