/*
 * Shows a mission's state on the objects that Build has put together. Init remembers where drops
 * go, sets number, owner and crowns, and returns the victory effect as a sequence for the caller
 * to play. That effect sets off fireworks and uses DropSequence for score and then gold. Init must
 * run before any drops are thrown, since they need its parent and camera.
 */
namespace Hexhold.Campaigns;

/// <summary>A mission's tower: whose it is, its number and crowns, its leader, and what it drops after a victory.</summary>
public sealed partial class MissionPresenter : Component
{
    private const float SecondsBetweenDrops = 0.1f;
    private const float SecondsBeforeGold = 0.5f;
    private const int ScorePerDrop = 1000;
    private const int GoldPerDrop = 50;
    private const int MostGoldDrops = 20;

    private SceneObject _tower = null!;
    private List<SceneObject> _bosses = [];
    private TextRenderer _labelNumber = null!;
    private SceneObject _crownTop = null!;
    private SceneObject _crownLeft = null!;
    private SceneObject _crownRight = null!;
    private SceneObject _imageTower = null!;
    private SceneObject _imageTowerEnemy = null!;
    private SceneObject _imageTowerLock = null!;
    private SceneObject _light = null!;
    private SpriteRenderer _leaderAvatar = null!;

    private SceneObject? _parentForDrops;
    private Camera? _mapCamera;

    public SceneObject towerTopPivot { get; private set; } = null!;
    public SceneObject towerBottomPivot { get; private set; } = null!;

    /// <returns>The tower's effect and drops, if the player comes straight from winning this mission.</returns>
    public RoutineSequence? Init(
        int missionIndex,
        int missionVisibleId,
        bool isLocked,
        bool isVictory,
        int crownNumber,
        SceneObject parentForDrops,
        Camera mapCamera
    )
    {
        (_parentForDrops, _mapCamera) = (parentForDrops, mapCamera);
        SetNumber(missionVisibleId);
        SetState(isLocked, isVictory);
        SetCrowns(crownNumber);
        // The ending lies between the finale and the map.
        var isJustWon =
            SceneLoader.previousSceneType is SceneType.Battle or SceneType.CutScene
            && BattleResultService.lastBattleResult.IsVictoryForMission(missionIndex);
        // Nothing plays yet. Null also tells MissionController that the win is not fresh.
        return isJustWon ? new RoutineSequence().action(PlayTowerAndDropsAnimation) : null;
    }

    public void SetNumber(int number) => _labelNumber.Text = $"{number}";

    /// <summary>
    /// A lock outranks a victory: locked shows the lock alone, open but not won shows the enemy's
    /// tower with the light, and won shows the player's own.
    /// </summary>
    public void SetState(bool isLocked, bool isVictory)
    {
        _imageTower.SetActive(!isLocked && isVictory);
        _imageTowerEnemy.SetActive(!isLocked && !isVictory);
        _light.SetActive(!isLocked && !isVictory);
        _imageTowerLock.SetActive(isLocked);
    }

    /// <summary>
    /// One crown is the top one, two add the left, three the right. Any count outside 1 to 3 shows
    /// none.
    /// </summary>
    public void SetCrowns(int count)
    {
        _crownTop.SetActive(count is >= 1 and <= 3);
        _crownLeft.SetActive(count is 2 or 3);
        _crownRight.SetActive(count is 3);
    }

    public void SetAvatar(Sprite sprite) => _leaderAvatar.Sprite = sprite;

    /// <summary>
    /// The type must be a valid index into _bosses. The crowns come down by 1.4, the difference
    /// between 5 and 6.4, to sit on the lower figure.
    /// </summary>
    public void InitBoss(int type)
    {
        _bosses[type].SetActive(true);
        _tower.SetActive(false);
        _crownTop.Parent!.At(0, BossHeight - Height);
    }

    public void RemoveBoss()
    {
        _tower.SetActive(true);
        _bosses.ForEach(boss => boss.SetActive(false));
    }

    /// <summary>The drops are for show: the battle has paid already.</summary>
    public void PlayTowerAndDropsAnimation()
    {
        Lib.AddFX(_fxTower, Object);
        SoundManager.PlaySound(SoundTypes.UI, AudioClips.Get("building_captured"));
        // Fireworks and sound need no result; only the drops do.
        if (BattleResultService.lastBattleResult is not { } result)
            return;
        if (result.scoresAdded > 0)
            DropSequence(_dropScore, result.scoresAdded, ScorePerDrop, 1);
        // Gold waits half a second if score is thrown too, so that the two do not start together.
        if (result.money > 0)
            this.After(
                result.scoresAdded > 0 ? SecondsBeforeGold : 0,
                () => DropSequence(_dropGold, result.money, GoldPerDrop, MostGoldDrops)
            );
    }

    /// <summary>Throws a value from the tower in parts, which grow if there would be too many, and then the rest.</summary>
    /// <returns>The seconds that this takes.</returns>
    public float DropSequence(Template<DropOnMap> template, int value, int valuePart, int maxParts)
    {
        void Throw(int step, int amount) =>
            this.After(
                step * SecondsBetweenDrops,
                () => template.Instantiate(_parentForDrops).SetData(towerTopPivot, towerBottomPivot, amount, _mapCamera)
            );

        // With 1230 gold, parts of 50 would make 24, over the limit of 20, so the part becomes 61:
        // 20 drops and a rest of 10. The rest comes on top of the limit. Neither valuePart nor
        // maxParts may be zero, as both divide.
        if (value / valuePart > maxParts)
            valuePart = value / maxParts;
        var (count, rest) = Math.DivRem(value, valuePart);
        for (var i = 0; i < count; i++)
            Throw(i, valuePart);
        // The raised count delays the rest by one extra step and includes it in the returned time,
        // 2.1 seconds for those 21 drops. A value of 30 with parts of 50 is thrown as a rest
        // alone.
        if (rest > 0)
            Throw(++count, rest);
        return count * SecondsBetweenDrops;
    }
}
