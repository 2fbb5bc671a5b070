/*
 * Lets the player drag a reserve squad from the HUD onto a building and then blocks further drops
 * for a while. A drag runs through OnBeginDrag, OnDrag and OnEndDrag, which use the stored resting
 * position as the sign that a drag is under way. A successful drop sends BattlePocketSquadSpawned,
 * which the buttons listen to, the sender included, so the cooldown starts from that event and not
 * in the drop itself. FixedUpdate then counts up to EndCooldown. Setup must run before the first
 * drag, since it supplies the squad and the spawner.
 */
namespace Hexhold.BattleInterface;

/// <summary>
/// A reserve squad, to be dragged onto one of the player's buildings. One drop cools all such buttons.
/// </summary>
public sealed class PocketSquadButton : Component, IBeginDragHandler, IDragHandler, IEndDragHandler
{
    private const float Size = 108f;
    private const float ShrinkPerUnit = 0.125f;
    private const float ShrinkDistance = 2f;

    private SceneObject _shine = null!;
    private Label _countText = null!;
    private AbilityProgressShadow _cooldownShadow = null!;
    private CountdownLabel _secondsLeft = null!;
    private HeroTTX.PocketSquad _data = null!;
    private HeroTTX _heroTTX = null!;
    private PocketSquadGenerating _pocketSquadGenerating = null!;

    /// <summary>Where the button rests; set only while it is being dragged.</summary>
    private Vector3? _initialPosition;
    private bool _isOnCooldown;
    private float _cooldownTime;
    private float _cooldownTimeProgress;

    private static BattleManager Battle => BattleManager.instance!;

    protected override void OnCreate() => BattleEvents.BattlePocketSquadSpawned.Subscribe(OnSquadSpawned);

    protected override void FixedUpdate()
    {
        if (!_isOnCooldown)
            return;
        _cooldownTimeProgress += Time.Delta;
        // Called before the end check, so that the last step passes zero or less and the label is
        // emptied.
        _secondsLeft.Show(_cooldownTime - _cooldownTimeProgress);
        if (_cooldownTimeProgress >= _cooldownTime)
            EndCooldown();
        else
            _cooldownShadow.SetProgress(1f - _cooldownTimeProgress / _cooldownTime);
    }

    public void Setup(HeroTTX heroTTX, HeroTTX.PocketSquad data)
    {
        (_heroTTX, _data) = (heroTTX, data);
        _pocketSquadGenerating = new PocketSquadGenerating(
            Battle,
            Battle.playerControllersRepository.GetHumanController()
        );
        _countText.Text = data.UseCount.ToString();
        EndCooldown();
    }

    public void OnBeginDrag(PointerEvent e)
    {
        // Leaving the resting position unset here also makes OnDrag and OnEndDrag ignore the rest
        // of this gesture.
        if (_isOnCooldown)
            return;
        // The button travels under the pointer, so the drop would count as a click and open the hint.
        e.EligibleForClick = false;
        _initialPosition = Position;
        _shine.SetActive(true);
        BattleEvents.BattlePocketSquadBeginDrag.Send();
        Tutor.SendCustomMessage("Tutorial.PocketSquad.Selected");
    }

    public void OnDrag(PointerEvent e)
    {
        if (_isOnCooldown || _initialPosition is not { } home)
            return;
        Object.Position = ToWorld(e.Position).ToVector3(home.Z);
        // The button shrinks with its distance from home and stops at 2 units: 1 unit away gives
        // 0.875, 2 or more give 0.75.
        var scale = 1f - ShrinkPerUnit * MathF.Min(Vector3.Distance(Position, home), ShrinkDistance);
        Object.LocalScale = new Vector3(scale, scale, 1f);
    }

    public void OnEndDrag(PointerEvent e)
    {
        if (_initialPosition is not { } home)
            return;
        _initialPosition = null;
        BattleEvents.BattlePocketSquadEndDrag.Send();
        _shine.SetActive(false);
        Object.Position = home;
        Object.LocalScale = Vector3.One;

        // The pointer decides the target, not the button, which is already back home. A cooldown
        // that began in mid-drag, or inactive input, turns the drop into an abort.
        var isDropped = !_isOnCooldown && Battle.reactiveInput.isActiveInput && TryDrop(ToWorld(e.Position));
        Tutor.SendCustomMessage(isDropped ? "Tutorial.PocketSquad.Used" : "Tutorial.PocketSquad.Aborted");
    }

    internal static PocketSquadButton AddTo(RectObject parent, WarriorType kind)
    {
        var root = parent.AddRect(kind.ToString()).Sized(Size, Size).WithHint("Battle.Hint.PocketSquad");
        var shine = root.AddIcon("Shine", "ui/glow", Size * 1.9f).Tinted(Theme.Gold).Hidden();
        root.AddIcon("Plate", "ui/round_blue", Size);
        root.AddIcon("Icon", null, Size * 0.68f).Sprite = BattleIcons.Of(kind);
        var shadow = AbilityProgressShadow.AddTo(root, Size - 14f);
        var count = root.AddPanel("Uses", "ui/pill_dark", 52f, 36f)
            .At(0f, -Size / 2f)
            .AddValue("Count", "", TextStyle.Light with { Size = 25f }, 44f);
        return root.Add(
            new PocketSquadButton
            {
                _shine = shine.Object,
                _cooldownShadow = shadow,
                _secondsLeft = CountdownLabel.AddTo(root, Size),
                _countText = count,
            }
        );
    }

    private static Vector2 ToWorld(Vector2 screenPoint) => Camera.Main!.ScreenToWorldPoint(screenPoint.ToVector3()).XY;

    private bool TryDrop(Vector2 point)
    {
        // A point exactly on the rim of a building's radius still counts, and where two circles
        // overlap the first in the list is taken.
        var building = Battle.battleState.Buildings.Find(b =>
            b.token.player_READONLY == Player.Player1
            && Vector2.Distance(b.logicalPosition.XY, point) <= b.logicalRadius
        );
        if (building == null)
            return false;
        _pocketSquadGenerating.Spawn(_heroTTX, _data, building);
        // Read after Spawn, so that the label shows the count that the spawn leaves.
        _countText.Text = _data.UseCount.ToString();
        BattleEvents.BattlePocketSquadSpawned.Send(_data);
        return true;
    }

    /// <summary>
    /// The cooldown comes from the squad that was dropped, not from this button's own: a squad with
    /// a Cooldown of 20 blocks this button for 20, whichever button it came from.
    /// </summary>
    private void OnSquadSpawned(HeroTTX.PocketSquad squad)
    {
        (_isOnCooldown, _cooldownTime, _cooldownTimeProgress) = (true, squad.Cooldown, 0f);
        _cooldownShadow.SetOff();
    }

    private void EndCooldown()
    {
        _isOnCooldown = false;
        _cooldownShadow.SetOn();
    }
}
