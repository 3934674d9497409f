/*
 * Fills whichever of the name, description, icon and background widgets are set with the data of
 * one area. The static lookups serve other views too, such as the focus text, without an instance.
 */
using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>Names an area of the globe and shows its island.</summary>
public sealed class ArenaLevelTitle : Base
{
    private const string Plan = "arena/Globe";

    public ITextWidget? arenaName { get; set; }

    public ITextWidget? arenaDescription { get; set; }

    public IconView? arenaIcon { get; set; }

    public AreaBackground? arenaBg { get; set; }

    /// <summary>The icon of an area's island.</summary>
    public static string IconOf(int areaId) => $"island-{SightOf(areaId)}";

    /// <summary>
    /// The id is used directly as the key into the plan, without the wrapping that AreaBackground
    /// does, so the plan needs an entry for it.
    /// </summary>
    public static Art.IslandSight SightOf(int areaId) => GameEngine.Current.Assets.Load<ArenaGlobePlan>(Plan)!.Areas[areaId].Sight;

    public static string NameOf(int areaId) => LumentaLocalization.TryGet(DataManager.ConfigExploration.Get(areaId)!.loc_name);

    public void Init(int areaId)
    {
        ExplorationConfigItem area = DataManager.ConfigExploration.Get(areaId)!;
        arenaName?.SetRawText(NameOf(areaId));
        arenaDescription?.SetRawText(LumentaLocalization.TryGet(area.story_intro_loc));
        arenaBg?.Show(areaId);
        if (arenaIcon is not null)
        {
            arenaIcon.Icon = IconOf(areaId);
        }
    }
}
