/*
 * Update watches the cooldown and calls Spawn when it is ready; Spawn counts the wave, restarts
 * the cooldown and starts a routine that releases the warriors one by one. Set, where used,
 * belongs before Init, because Init takes the first wave size from it and needs the cooldown it
 * may add. The target must be assigned before the first wave.
 */
namespace Hexhold.BattleAI;

/// <summary>Sends a growing wave of warriors toward a fixed point each time its cooldown runs out.</summary>
public sealed class SquadWaveSpawnPoint : SpawnPoint
{
    private const int FramesBetweenSquads = 5;

    public List<int> _waveSize = [];

    /// <summary>Stops after the listed waves.</summary>
    public bool _isLimited;

    private PoolRepository _poolRepository = null!;
    private DamageManager _damageManager = null!;
    private BattleState _battleState = null!;
    private Cooldown? _cooldown;
    private int _currentWave;
    private bool _sendLock;
    private bool _isInitialized;

    public WarriorType warriorType { get; set; } = WarriorType.Swordsman;

    /// <summary>The growth of each wave beyond the listed ones, and the first size when none is listed.</summary>
    public int unitsAddForWave { get; set; } = 5;

    public SceneObject target { get; set; } = null!;
    public PlayerController Controller { get; private set; } = null!;

    /// <summary>A point without one stays silent.</summary>
    public Cooldown? Cooldown
    {
        get => _cooldown ??= Get<Cooldown>();
        set => _cooldown = value;
    }

    /// <summary>
    /// A positive time adds a fixed cooldown if the point has none; an existing cooldown takes the
    /// new time even when it is zero.
    /// </summary>
    public void Set(Player player, WarriorType warriorType, int unitsAdd, float cooldownSeconds)
    {
        _player = player;
        this.warriorType = warriorType;
        unitsAddForWave = unitsAdd;
        if (cooldownSeconds > 0f)
            Cooldown ??= Object.Add<FixedCooldown>();
        Cooldown?.SetCooldownTime(TimeSpan.FromSeconds(cooldownSeconds));
        if (Cooldown is FixedCooldown fixedCooldown)
            fixedCooldown.skipCooldownOnStart = false;
    }

    public override void Init(
        PlayerController controller,
        BattleState battleState,
        DamageManager damageManager,
        PoolRepository poolRepository,
        IBattleEventListener battleEventListener
    )
    {
        Controller = controller;
        _battleState = battleState;
        _damageManager = damageManager;
        _poolRepository = poolRepository;
        _sendLock = false;
        _currentWave = 0;
        if (_waveSize.Count == 0)
            _waveSize = [unitsAddForWave];
        // Returning here leaves _isInitialized false, so Update does not touch the missing
        // cooldown.
        if (Cooldown == null)
            return;

        Cooldown.InitBehavior();
        Scenes.Find<WaveSpawnPointManager>()!.Init(Camera.Main!, Object, warriorType, Cooldown, controller);
        _isInitialized = true;
    }

    public void Spawn()
    {
        if (_isLimited && _currentWave >= _waveSize.Count)
            return;

        _currentWave++;
        // The last wave of a limited point leaves the cooldown alone, and the check above turns
        // away later calls.
        if (!_isLimited || _currentWave < _waveSize.Count)
            Cooldown?.RestartCooldown();
        StartRoutine(SendSquadsAsync(SizeOfWave(_currentWave)));
    }

    /// <summary>
    /// Numbers start at 1 and the list must not be empty, which Init ensures. With sizes 3 and 8
    /// and a growth of 5, wave 3 has 8 + 5 * 1 = 13 warriors and wave 4 has 18.
    /// </summary>
    internal int SizeOfWave(int number) =>
        number <= _waveSize.Count
            ? _waveSize[number - 1]
            : _waveSize[^1] + unitsAddForWave * (number - _waveSize.Count);

    protected override void Update()
    {
        if (_isInitialized && Cooldown!.IsReady())
            Spawn();
    }

    private IEnumerator SendSquadsAsync(int amount)
    {
        // A wave that comes due while another is still leaving waits here, so the two do not mix.
        while (_sendLock)
            yield return null;

        _sendLock = true;
        for (var i = 0; i < amount; i++)
        {
            // Each warrior is a squad of one. The target's position is read per squad, so a moved
            // target redirects those still to come.
            var model = CombatUnitModelFactory.MakeSquadModel(Controller.playerModel, warriorType, 1);
            SquadPresenter
                .Create(_damageManager, model, _poolRepository, Controller, Position.XY, _battleState, null)
                .SetDestination(target.Position.XY);

            // Frames go by during a pause too, and the wave must not.
            for (var frames = 0; frames < FramesBetweenSquads; frames += Time.Delta > 0f ? 1 : 0)
                yield return null;
        }
        _sendLock = false;
    }
}
