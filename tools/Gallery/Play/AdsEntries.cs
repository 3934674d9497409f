/*
 * Holds two entries about videos: one runs the game's films in a chain, the other opens the
 * feeding page for a player without food.
 */
using Dorvane.BaseGame;

namespace ZOLT.Gallery;

public sealed class FilmEntry : PageEntry
{
    public override string Name => "ads-film";

    public override string Summary => "the game's own films, one after the other";

    protected override void Open(PageManager pages)
    {
        pages.Engine.Part<GameArt>();
        StandInVideos videos = new(pages.Engine);
        Next();

        // Called again when a film reports back, whatever the result, so the chain has no end of
        // its own.
        void Next() => videos.Show(_ => Next());
    }
}

public sealed class HungryEntry : GrownVillage
{
    public override string Name => "play-hungry";

    public override string Summary => "an experienced player whose food is at an end, with a video that would pay for some";

    /// <summary>
    /// Comes after the base list, so that it also clears food given there.
    /// </summary>
    protected override IEnumerable<string> Preparations => base.Preparations.Append("food.clear");

    /// <summary>
    /// Feeds the first shark, so the player must have at least one.
    /// </summary>
    protected override void ShowPage() => FeaturePages.PopUp(
        PageEnum.SHARK_FEED_STAGE, PageAnimationType.SHOW_FROM_RIGHT, new SimpleObject<string?>(Client.DataManager.Fishes!.GetAll()[0].Id));
}
