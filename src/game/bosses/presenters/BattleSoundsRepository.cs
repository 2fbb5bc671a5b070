/*
 * OnCreate builds a table from ability type to sound player, and OnAbilityUsing looks the ability
 * up there, ignoring the actor. Until OnCreate has run the table is empty, so an ability would
 * only log an error.
 */
namespace Hexhold.Bosses;

/// <summary>Plays the sound of an ability, whichever side uses it.</summary>
public sealed class BattleSoundsRepository : Component, IBattleEventListener
{
    internal Sounds.SoundPlayer? _mercenariesCreateSound;
    internal Sounds.SoundPlayer? _arrowLauncherCreateSound;
    internal Sounds.SoundPlayer? _dragonCreateSound;
    internal Sounds.SoundPlayer? _heroCreateSound;

    private Dictionary<AbilityType, Sounds.SoundPlayer> _abilitiesSounds = [];

    public void OnAbilityUsing(AbilityType ability, Player actor)
    {
        if (_abilitiesSounds.TryGetValue(ability, out var sound))
            sound.Play();
        else
            Log.Error($"There is no sound for ability {ability}");
    }

    protected override void OnCreate() =>
        _abilitiesSounds = new()
        {
            [AbilityType.Mercenaries] = _mercenariesCreateSound ??= AddSound("ability_mercenaries"),
            [AbilityType.Arrows] = _arrowLauncherCreateSound ??= AddSound("ability_arrows"),
            [AbilityType.Dragon] = _dragonCreateSound ??= AddSound("ability_dragon"),
            [AbilityType.Hero] = _heroCreateSound ??= AddSound("ability_hero"),
        };

    /// <summary>
    /// Adds the player to this component's own object, with a single clip found by name.
    /// </summary>
    private Sounds.SoundPlayer AddSound(string name) =>
        Object.Add(new Sounds.SoundPlayer { sounds = [AudioClips.Get(name)], soundType = SoundTypes.DeploySFX });
}
