using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>The species that work on a land as a family: who is there, who could come, and what they bring.</summary>
public sealed class FamilyFarmListPanel : PopupUIPanel
{
    private const float RefreshSeconds = 0.5f;
    private const float Dimmed = 0.6f;

    private string areaId = "";

    public ITextWidget landmarkTitle { get; set; } = null!;

    public UIList list { get; set; } = null!;

    public FamilyFarmProduceSpeedView speedView { get; set; } = null!;

    public FamilyFarmSharkCollectionView sharkCounterView { get; set; } = null!;

    /// <summary>What all farms bring more once the family is complete.</summary>
    public Label familyBoostFactorText { get; set; } = null!;

    public SceneObject familyBoostSelector { get; set; } = null!;

    /// <summary>Knows the land that is shown.</summary>
    public TrialFarmSharkWanderSceneConfig WanderVisualConfig { get; set; } = null!;

    private FamilyFarmConfigElement AreaConfig => DataManager.GameConfigCollection.GetFamilyFarmConfig().GetFarmField(areaId)!;

    /// <remarks>The globe turns to another land.</remarks>
    public override void OnMessage(IMessage message) => CloseSelf(PageAnimationType.HIDE_FROM_LEFT);

    protected override void OnCreated()
    {
        MessageList.Add(NotiConst.TRIAL_FOCUS_CAMERA);
        base.OnCreated();
    }

    protected override void OnStart()
    {
        base.OnStart();
        string section = WanderVisualConfig.CurrentWanderData.SectionId;
        areaId = FarmLand.AreaOf(section);
        landmarkTitle.SetRawText(FarmLand.NameOf(section));
        list.Fill(AreaConfig.breeds.Where(static breed => !SharkPediaHelper.IsSecret(breed)));
        StartTimer(nameof(UpdateProduce), 0, UpdateProduce, RefreshSeconds);
    }

    private void UpdateProduce()
    {
        bool isComplete = DataManager.FamilyFarm!.AreAllSharksCollected(areaId);
        speedView.Init(areaId);
        sharkCounterView.Init(areaId);
        familyBoostSelector.Active = isComplete;
        familyBoostFactorText.SetRawText($"{AreaConfig.family_boost_percent}%");
        familyBoostFactorText.Color = Rgba.White with { A = isComplete ? 1 : Dimmed };
    }
}
