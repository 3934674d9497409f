namespace ZOLT;

/// <summary>A shark was fed.</summary>
public sealed record QuestFeedSharkEvent(string BreedId, int FeedCount);

/// <summary>Something happened to one particular shark.</summary>
public sealed record QuestSharkEvent(string SharkUid, string BreedId);

/// <summary>A shark has gained levels.</summary>
public sealed record QuestLevelUpSharkEvent(int LevelUp, string BreedId);

/// <summary>A shark, or one of its skills, has reached a level; there is one event for each level passed.</summary>
public sealed record QuestLevelReachedEvent(string BreedId, int Level);

/// <summary>A building was built, or upgraded towards a level.</summary>
public sealed record QuestBuildingEvent(string BuildingUid, string ConfigId, int BuildingType, int BuildingLevel);
