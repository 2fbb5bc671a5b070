namespace Hexhold.BattleCore;

/// <summary>The enemy's waves from one place of an <see cref="AuthoredBattle"/>.</summary>
public sealed class AuthoredWave
{
    public Vector2 at;

    /// <summary>Where they march. Left out, it is the target of the field's wave point at the same place.</summary>
    public Vector2? target;

    public WarriorType warrior = WarriorType.Swordsman;

    /// <summary>Before the first wave and between two.</summary>
    public float seconds = 30f;

    /// <summary>Added to the wait for the first wave.</summary>
    public float delay;

    /// <summary>The sizes of the first waves.</summary>
    public List<int> sizes = [];

    /// <summary>Each later wave is this much larger than the one before.</summary>
    public int growth;

    /// <summary>Sends none but the listed waves.</summary>
    public bool limited;

    public Vector2? TargetOn(BattleField field) =>
        target ?? field.waves.Find(point => BattleField.CoordsOf(point.at) == BattleField.CoordsOf(at))?.target;
}
