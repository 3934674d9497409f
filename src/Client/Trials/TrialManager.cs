using Dorvane.BaseGame.Core.Utils;
using ZOLT.Client;
using ZOLT.GameAction.Trial;
using ZOLT.GameAction.TrialFarm;

namespace ZOLT;

/// <summary>Knows how far the player has come in the trials, keeps their team and runs their battles.</summary>
[ManagerKey(ManagerName.Trial)]
public sealed class TrialManager : Manager
{
    private TrialBattleConfiguration? configuration;
    private ArenaMatch? match;
    private long launchTime;

    /// <summary>The sections, with levels and progress of the player who is logged in.</summary>
    public TrialBattleConfiguration TrialBattleConfiguration
    {
        get
        {
            if (!configuration.Alive())
            {
                configuration = GlobalAssetbundleReference.GetInstance().TrialBattleConfig.GetResrouce<TrialBattleConfiguration>()
                    ?? throw new InvalidOperationException("The trials are missing.");
                FormatSOProgress();
            }

            return configuration;
        }
    }

    /// <summary>The level that is being fought, or was last.</summary>
    public TrialProgressLevelNode? CurrentTrialLevel { get; private set; }

    /// <summary>The level of the last battle.</summary>
    public TrialBattleLevelConfig? CurrentLevelConfiguration { get; private set; }

    /// <summary>The next level as the player last saw it, for pages that show the way since then.</summary>
    public TrialProgressLevelNode? LevelSnapShot { get; private set; }

    /// <summary>The battle that the game is at belongs to the trials.</summary>
    /// <remarks>One that was left without an end is forgotten with the next battle, so it takes nobody's result.</remarks>
    public bool InBattle => match is not null && BattleManager.CurrentMatch == match;

    /// <summary>The team by slot; null in a free one.</summary>
    public List<FishData?> BattleTeam => DataManager.Trial!.BattleFishes.ConvertAll(DataManager.Fishes!.Get);

    public override void Restart()
    {
        configuration = null;
        match = null;
        CurrentTrialLevel = null;
        LevelSnapShot = null;
    }

    /// <summary>Reads the levels out of the tables and the progress out of the player's record.</summary>
    public void FormatSOProgress()
    {
        TrialBattleConfiguration trials = TrialBattleConfiguration;
        TrialDataProxy record = DataManager.Trial!;
        TrialBattleConfiguration? overrides = trials.EditorProgressionDebug ? trials : null;
        trials.Sections.ForEach(section => section.Levels = TrialBattleLevelConfig.MakeAll(BattleManager.Sources, section));
        trials.Progress =
        [
            .. trials.Sections.SelectMany(section => section.Levels.Select(level => new TrialProgressLevelNode
            {
                Section = section.Id,
                Level = level.Id,
                IsCompleted = overrides?.GetProgressNode(section.Id, level.Id)?.IsCompleted ?? record.IsCompleted(section.Id, level.Id),
            })),
        ];
        trials.SectionProgress =
        [
            .. trials.Sections.Select(section => new TrialProgressSectionNode
            {
                Section = section.Id,
                IsClaimed = overrides?.GetSectionProgressNode(section.Id)?.IsClaimed ?? record.IsSectionClaimed(section.Id),
                IsIntroTriggered = trials.Progress.Exists(node => node.Section == section.Id && node.IsCompleted),
            }),
        ];
    }

    /// <summary>The level after the last one that was won; null when all are.</summary>
    public TrialProgressLevelNode? GetNextLevel()
    {
        List<TrialProgressLevelNode> progress = TrialBattleConfiguration.Progress;
        return progress.ElementAtOrDefault(progress.FindLastIndex(node => node.IsCompleted) + 1);
    }

    /// <inheritdoc cref="GetNextLevel"/>
    public TrialBattleLevelConfig? GetNextLevelConfig() =>
        GetNextLevel() is { } next ? TrialBattleConfiguration.GetLevelConfig(next.Section, next.Level) : null;

    /// <summary>Where the map looks first: the last section whose part of the family farm is open.</summary>
    public string GetDefaultFocusSection()
    {
        List<TrialBattleSectionConfig> sections = TrialBattleConfiguration.Sections;
        return (sections.FindLast(section => IsFarmOpen(section.Id)) ?? sections[0]).Id;
    }

    /// <summary>The first section that is won but whose part of the family farm is still closed.</summary>
    public string? GetUnclaimedSection() =>
        TrialBattleConfiguration.Sections.Find(section =>
            section.Levels.Count > 0
            && TrialBattleConfiguration.GetProgressNode(section.Id, section.Levels[^1].Id)?.IsCompleted == true
            && !IsFarmOpen(section.Id))?.Id;

    /// <summary>Whether all levels of a section are won, but the section or one of its species has not been claimed.</summary>
    /// <remarks>Its land opens with the last victory, whatever becomes of the game after that; so the land tells nothing of this.</remarks>
    public bool HasPrizeWaiting(string sectionId)
    {
        TrialDataProxy record = DataManager.Trial!;
        return TrialBattleConfiguration.GetSectionConfig(sectionId) is { Disable: false, Levels: [_, ..] levels }
            && record.AreAllLevelCompleted(sectionId)
            && (!record.IsSectionClaimed(sectionId)
                || levels.Exists(level => !record.IsLevelClaimed(level.Id) && record.GetLevelBreedRewards(sectionId, level.Id).Count > 0));
    }

    /// <summary>The first section with a prize waiting.</summary>
    public string? GetSectionWithPrize() => TrialBattleConfiguration.Sections.Find(section => HasPrizeWaiting(section.Id))?.Id;

    public void CreateLevelSnapshot(TrialProgressLevelNode? levelProgress) => LevelSnapShot = levelProgress;

    /// <summary>Starts the battle of a level with the player's trial team.</summary>
    /// <returns>False when the section is not open yet or the team has a free place; nothing has changed then.</returns>
    /// <exception cref="ValidationException">There is no such level.</exception>
    public bool LaunchTrialBattle(string sectionId, string levelId)
    {
        TrialBattleLevelConfig level = TrialBattleConfiguration.GetLevelConfig(sectionId, levelId)
            ?? throw new ValidationException($"Missing trial level section = {sectionId} level = {levelId}");
        if (BattleManager.InBattle || BattleTeam.Contains(null) || !DataManager.Trial!.IsSectionUnlocked(sectionId))
        {
            return false;
        }

        CurrentTrialLevel = new TrialProgressLevelNode { Section = sectionId, Level = levelId };
        CurrentLevelConfiguration = level;
        launchTime = TimeUtil.ServerTime;
        LoadingPageManager.Of(Engine).ShowLoadingPage();

        // Known before it begins: the parts of a battle are chosen by whether it is one of the trials.
        match = TrialVirtualMatch.Make(this, sectionId, level, launchTime);
        TrialVirtualMatch.LaunchVirtualMatch(this, match);
        return true;
    }

    /// <summary>Tells the server how the running battle has ended.</summary>
    /// <param name="isWin">The player has won.</param>
    /// <param name="log">The battle's record.</param>
    /// <param name="session">The battle's id.</param>
    /// <param name="serviceDuration">Seconds of battle.</param>
    /// <returns>What the player got; nothing when no battle of the trials was running.</returns>
    public Dictionary<ArenaReward.eType, ArenaReward> FinishCurrentLevelBattle(
        bool isWin, string log, string session, float serviceDuration)
    {
        if (!InBattle || CurrentTrialLevel is not { } level)
        {
            return [];
        }

        match = null;
        bool hasRun = GameActionManager.TryRunAction(
            new FinishTrial
            {
                section = level.Section,
                level = level.Level,
                win = isWin,
                log = log,
                battle_session = session,
                battle_duration = serviceDuration,
                natural_duration = TimeUtil.ServerTime - launchTime,
            },
            out Dictionary<ArenaReward.eType, ArenaReward>? rewards);
        if (hasRun && isWin)
        {
            TrialBattleConfiguration.GetProgressNode(level.Section, level.Level)!.IsCompleted = true;
            OpenLand(level.Section);
        }

        Engine.Log.Info($"{(isWin ? "Win" : "Lose")} Trial Battle level ! {level.Section}_{level.Level}");
        return rewards ?? [];
    }

    /// <summary>Sets the team by slot. A shark that stands there twice makes room for another one.</summary>
    public void DoSetTrialTeamAction(List<string> fishes, bool isAutoSet)
    {
        List<string> team = SharkTeam.WithoutDuplicates(DataManager.PlayerData!, fishes);
        if (team.SequenceEqual(DataManager.Trial!.BattleFishes))
        {
            Engine.Log.Info("Trial set team not changed.");
        }
        else if (GameActionManager.TryRunAction(new SetTrialTeam { fishes = team, isAutoSet = isAutoSet }))
        {
            facade.SendMessageCommand(NotiConst.PLAYER_SHARK_CHANGED);
        }
    }

    protected override void OnCreated() => SceneSwitchManager.UnloadedAllbundle += () => configuration = null;

    private static bool IsFarmOpen(string section) =>
        DataManager.FamilyFarm!.IsLandUnlocked(DataManager.GameConfigCollection.GetTrialConfig().GetAreaID(section));

    /// <summary>A section's land opens with its last victory.</summary>
    private void OpenLand(string section)
    {
        if (!DataManager.TrialFarm!.IsLandUnlocked(section))
        {
            GameActionManager.TryRunAction(new UnlockTrialFarm { section_id = section });
        }
    }
}
