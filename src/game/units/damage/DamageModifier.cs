/*
 * Looks up how strongly one kind of unit hurts another. Init publishes the table through
 * _instance, after which the Find methods turn a token into its position in the emitter or
 * receiver list. GetModifier combines two such positions into an index into _modifiers. Positions
 * serve as ids, so the lists must keep their order, and a change of order needs the same change in
 * _modifiers.
 */
namespace Hexhold.Units;

/// <summary>The design table of damage multipliers by kind of attacker and kind of target.</summary>
public sealed class DamageModifier
{
    public const string NAME = "DamageModifier";
    private const int Unlisted = -1;

    /// <summary>
    /// Shared by all lookups; the latest Init wins, and before the first one tokens come out as
    /// unlisted.
    /// </summary>
    private static DamageModifier? _instance;

    public List<Participant> _emitters = [];
    public List<Participant> _recievers = [];

    /// <summary>One row of emitters for each receiver.</summary>
    public float[] _modifiers = [];

    private int _numEmitters;
    private int _numRecievers;

    public enum ParticipantType : byte
    {
        None,
        Build,
        Warrior,
        Ability,
    }

    public static int FindEmitterByToken(CombatUnitToken token) =>
        _instance is null ? Unlisted : FindParticipantByToken(_instance._emitters, token);

    public static int FindRecieverByToken(CombatUnitToken token) =>
        _instance is null ? Unlisted : FindParticipantByToken(_instance._recievers, token);

    /// <summary>
    /// The presenter's type chooses which enum identifies the unit. Presenters not named here are
    /// unlisted and so get a multiplier of 1.
    /// </summary>
    public static int FindParticipantByToken(List<Participant> participants, CombatUnitToken token) =>
        token.presenter switch
        {
            BuildingPresenterProxy => Find(participants, ParticipantType.Build, (int)token.buildingType),
            SquadPresenter or SkeletonPresenter or BearPresenter => Find(
                participants,
                ParticipantType.Warrior,
                (int)token.warriorType
            ),
            DragonPresenter => FindAbility(participants, AbilityType.Dragon, WarriorType.Dragon),
            ArrowsLanuncherPresenter => FindAbility(participants, AbilityType.Arrows, WarriorType.Rafale),
            _ => Unlisted,
        };

    public static void LogError(string message) => Log.Error($"{NAME}: {message}");

    /// <summary>Makes this the table that tokens look themselves up in.</summary>
    public void Init()
    {
        _instance = this;
        // Fixed here as the row length, so emitters added later do not shift the index until Init
        // runs again.
        _numEmitters = _emitters.Count;
        _numRecievers = _recievers.Count;
        // A short table is only reported; the game goes on with it.
        if (_modifiers.Length < _numEmitters * _numRecievers)
            LogError($"{_modifiers.Length} multipliers for {_numEmitters} emitters and {_numRecievers} receivers");
    }

    public float GetModifier(DamageEmitter emitter, DamageReciever reciever) =>
        emitter is { initialized: true, id: >= 0 } && reciever is { initialized: true, id: >= 0 }
            ? _modifiers[emitter.id + reciever.id * _numEmitters]
            : 1;

    private static int FindAbility(List<Participant> participants, AbilityType ability, WarriorType asWarrior)
    {
        // An ability entry takes precedence; a table that lists the dragon or the arrows only as a
        // warrior still matches.
        var index = Find(participants, ParticipantType.Ability, (int)ability);
        return index != Unlisted ? index : Find(participants, ParticipantType.Warrior, (int)asWarrior);
    }

    private static int Find(List<Participant> participants, ParticipantType type, int kind)
    {
        // The first match wins, so a duplicate entry further down is never reached.
        for (var i = 0; i < participants.Count; i++)
        {
            if (participants[i].Is(type, kind))
                return i;
        }
        return Unlisted;
    }

    /// <summary>A row or column of the table; only the field that <see cref="type"/> names matters.</summary>
    public sealed class Participant
    {
        public ParticipantType type;
        public BuildType buildType;
        public WarriorType warriorType = WarriorType.None;
        public AbilityType abilityType = AbilityType.None;

        public string GetName() =>
            type switch
            {
                ParticipantType.Build => buildType.ToString(),
                ParticipantType.Warrior => warriorType.ToString(),
                ParticipantType.Ability => abilityType.ToString(),
                _ => "None",
            };

        /// <summary>
        /// The kind is a bare number that may occur in several enums, so the type has to match as
        /// well.
        /// </summary>
        internal bool Is(ParticipantType wanted, int kind) =>
            type == wanted
            && kind
                == type switch
                {
                    ParticipantType.Build => (int)buildType,
                    ParticipantType.Warrior => (int)warriorType,
                    _ => (int)abilityType,
                };
    }
}
