namespace Hexhold.Animation;

/// <summary>Small services shared by the animation engine.</summary>
public static class AATools
{
    private const string logObjectName = "AATools";
    private const int FirstAtlasOrder = 100;
    private const float ImpactHeight = 1;

    private static readonly List<int> _atlasNameHashes = new(128);
    private static uint _lastLiveID;

    /// <summary>A new live id; never 0.</summary>
    public static uint GetUniqueID() => ++_lastLiveID;

    /// <summary>A hash that is the same in every run, unlike the framework's.</summary>
    public static int HashName(string name)
    {
        var hash = 17;
        foreach (var letter in name)
            hash = unchecked(hash * 31 + letter);
        return hash;
    }

    /// <summary>Gives each atlas a sorting order of its own, so that its shadows are drawn together.</summary>
    public static int GetSortingOrderForAtlas(string path)
    {
        var hash = HashName(path);
        if (!_atlasNameHashes.Contains(hash))
            _atlasNameHashes.Add(hash);
        return AAMathf.ClampSortingOrder(_atlasNameHashes.IndexOf(hash) + FirstAtlasOrder);
    }

    public static PlayableBehaviour? SpawnObject(Template? template)
    {
        if (AASettings.recalculationMode || template == null)
            return null;
        if (!AAObjectPool.GetObject(template, typeof(PlayableBehaviour), null, out var instance, out var part, out _))
            return null;
        if (part is PlayableBehaviour playable)
            return playable;
        LOG.LogWarning(logObjectName, "Spawned Object has no PlayableBehaviour component: " + instance.Name);
        instance.DestroyNow();
        return null;
    }

    public static void ShowDeploymentTimer(AtlasAnimator animator, Vector3 logicalPosition, float waitTimeInSeconds)
    {
        if (AASettings.recalculationMode)
            return;
        if (SpawnObject(AASettings.instance?.DeploymentTimer) is not DeploymentTimer timer)
        {
            LOG.LogWarning(logObjectName, "Can't ShowDeploymentTimer.");
            return;
        }
        logicalPosition.Z += animator.logicalAltitude;
        if (!timer.Initialize() || !timer.Play(logicalPosition, waitTimeInSeconds))
            timer.Object.DestroyNow();
    }

    /// <summary>Where a shot at the object lands: a little above its feet.</summary>
    public static Vector3 GetObjectImpactPointPosition(IPositionable obj) =>
        obj.logicalPosition.WithZ(obj.logicalAltitude + ImpactHeight);
}
