using Vantor;
using ZOLT.Data.ClanNext;
using ZOLT.DTO.ClanNext;

namespace ZOLT;

/// <summary>For a player without a clan: recommended clans, a search by name, and the way to a clan of their own.</summary>
public sealed class SearchClanPanel : Base
{
    /// <summary>The lesson leads to a clan that is lively and has room.</summary>
    private const int FewestForLesson = 10;
    private const int MostForLesson = 44;

    private eState state;

    private enum eState
    {
        Null = 0,
        Recommend = 1,
        Search = 2,
    }

    public PressWidget searchBtn { get; set; } = null!;

    public TextField input { get; set; } = null!;

    public UIList list { get; set; } = null!;

    public ScrollArea Scroll { get; set; } = null!;

    public SceneObject SearchResultFeedback { get; set; } = null!;

    public PressWidget createBtn { get; set; } = null!;

    /// <summary>The largest clans first, and of those the strongest.</summary>
    public static IEnumerable<ClanInfoDTO> Order(IEnumerable<ClanInfoDTO> clans, bool forLesson) => clans
        .OrderBy(clan => forLesson && clan.members.Count < FewestForLesson)
        .ThenBy(clan => forLesson && clan.members.Count > MostForLesson)
        .ThenByDescending(static clan => clan.members.Count)
        .ThenByDescending(static clan => clan.members.Sum(static member => member.score));

    protected override void OnStart()
    {
        input.Hint = LumentaLocalization.TryGet("CLAN_SEARCH_HINT");
        input.Submitted += Search;
        searchBtn.AddButtonClickEvent(() => Search(input.Text));
        createBtn.AddButtonClickEvent(() => FeaturePages.PopUp(PageEnum.CLAN_EDIT_INFO, PageAnimationType.SHOW_WITHOUT_ANIM));
        ShowRecommended();
    }

    /// <remarks>Without a name it shows the recommended ones.</remarks>
    private void Search(string name)
    {
        if (!string.IsNullOrWhiteSpace(name))
        {
            ClanActionHelper.SearchClanInfo(name, found =>
            {
                state = eState.Search;
                Show(found.clanInfos);
            });
        }
        else if (state != eState.Recommend)
        {
            ShowRecommended();
        }
    }

    private void ShowRecommended()
    {
        state = eState.Recommend;
        if (ClanManager.RecommendClans is { } known)
        {
            Show(known);
        }
        else
        {
            ClanActionHelper.PullAllClanInfo(() => Show(ClanManager.RecommendClans!));
        }
    }

    private void Show(List<ClanInfoDTO> clans)
    {
        if (this.Alive())
        {
            list.Fill(Order(clans, ClanManager.TutorialFlag));
            Scroll.Offset = 0;
            SearchResultFeedback.Active = clans.Count == 0 && state == eState.Search;
        }
    }
}

/// <summary>A clan in the list. A touch shows its details.</summary>
public sealed class ClanInfoItem : UIListItemView<ClanInfoDTO>
{
    private ClanInfoDTO? data;

    public PressWidget showDetail { get; set; } = null!;

    public ClanInfoSummary clanSummary { get; set; } = null!;

    /// <summary>Marks a clan that doesn't let everybody in.</summary>
    public SceneObject joinNeedConfirm { get; set; } = null!;

    public override void SetData(ClanInfoDTO item)
    {
        data = item;
        clanSummary.SetData(item);
        joinNeedConfirm.Active = item.clanData.type != ClanType.OPEN;
    }

    protected override void OnStart() =>
        showDetail.Clicked += () => FeaturePages.PopUp(PageEnum.CLAN_DETAIL_INFO, PageAnimationType.SHOW_WITHOUT_ANIM, data);
}
