namespace ZOLT;

/// <summary>Limits and times of the village.</summary>
public sealed class GlobalVillageConfig : DataAsset
{
    /// <summary>A tap on a shark nearer to the camera than this is ignored.</summary>
    public float minClickableSharkDistance { get; set; }

    /// <summary>Most sharks that swim at once; the machine's own limit replaces it.</summary>
    public int maxSceneSharkCount { get; set; } = 30;

    /// <summary>So many sharks appear together.</summary>
    public int sceneSharkSpawnPoolCapacity { get; set; } = 10;

    /// <summary>Seconds between two groups of sharks.</summary>
    public float sceneSharkSpawnInterval { get; set; } = 2;

    public float clanRefreshTime { get; set; } = 60;

    public int notificationPoolSize { get; set; } = 100;

    /// <summary>A building that is busy for no longer than so many seconds is cheap to finish.</summary>
    public int cooldownCheapTime { get; set; } = 1800;

    public int produceRefreshIntervalS { get; set; } = 5;

    public int produceShowingTimeS { get; set; } = 3;

    public int produceSyncIntervalS { get; set; } = 60;

    /// <summary>Seconds after which a finished construction completes by itself.</summary>
    public float autoFinishBuildingDelay { get; set; } = 1;
}
