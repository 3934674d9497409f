using Dorvane.BaseGame.Core.Random;
using Vantor;
using ZOLT.Party.Command;
using ZOLT.UI.Party;

namespace ZOLT.Party;

/// <summary>The running party. It decides what happens, in fixed steps, and tells the scene by commands.</summary>
public sealed class PartyInstance : Base
{
    private PartyBehaviourMain? behaviour;

    public PartyData PartyData { get; private set; } = null!;

    public PartyConfigElement Config { get; private set; } = null!;

    public PartySettings GlobalConfig { get; private set; } = null!;

    public PartyUtil Util { get; private set; } = null!;

    /// <summary>The player's reef, as it looked when the party set out.</summary>
    public RenderTexture? ReefShot { get; private set; }

    public PartyVisualConfig VisualConfig => GlobalAssetbundleReference.GetInstance().PartyVisualConfig!;

    /// <param name="seed">The same one gives the same party; 0 takes the clock.</param>
    public void Init(PartyData partyData, PartyConfigElement partyConfig, PartySettings globalConfig, long seed = 0)
    {
        PartyData = partyData;
        Config = partyConfig;
        GlobalConfig = globalConfig;
        Util = new PartyUtil(seed != 0 ? seed : Engine.Platform.Clock.GetUtcNow().ToUnixTimeMilliseconds());
    }

    public void SetReefShot(RenderTexture picture) => ReefShot = picture;

    public void StartUp()
    {
        if (behaviour is null)
        {
            behaviour = new PartyBehaviourMain(this);
            behaviour.Enter();
        }
    }

    /// <summary>Every listener has acted when this returns.</summary>
    public void SendCommand(PartyCommand command)
    {
        command.Party = this;
        facade.SendMessageCommand(command.Command, command);
    }

    protected override void OnFixedStep()
    {
        if (behaviour is null || Dying)
        {
            return;
        }

        if (behaviour.IsActive)
        {
            behaviour.FixedUpdate(Engine.Time.FixedStep);
        }
        else if (PartyManager.FinishParty(PartyData))
        {
            PageManager?.PopUpPage(PageEnum.PARTY_DETAIL_REWARDS, PageAnimationType.SHOW_WITHOUT_ANIM, new PartyResultPanelParam(PartyData), single: true);
        }
        else
        {
            PartyManager.GoHome();
        }
    }
}

/// <summary>The chance of one party. It decides only what is seen; what is paid was drawn by the party's start.</summary>
public sealed class PartyUtil(long seed)
{
    private const float Steps = 1000;

    private readonly GLibcRandR random = new(seed);

    /// <summary>From the first number to just below the second, in thousandths.</summary>
    public float Random(float min, float max) => random.Next((int)(min * Steps), (int)(max * Steps)) / Steps;

    public T Pick<T>(IReadOnlyList<T> entries) => entries[(int)Random(0, entries.Count)];
}
