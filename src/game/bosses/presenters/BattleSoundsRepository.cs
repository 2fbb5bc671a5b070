namespace Hexhold.Bosses;

/// <summary>Plays the sound of an ability, whichever side uses it.</summary>
public sealed class BattleSoundsRepository : Component, IBattleEventListener
{
    internal Sounds.SoundPlayer _mercenariesCreateSound = null!;
    internal Sounds.SoundPlayer _arrowLauncherCreateSound = null!;
    internal Sounds.SoundPlayer _dragonCreateSound = null!;
    internal Sounds.SoundPlayer _heroCreateSound = null!;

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
            [AbilityType.Mercenaries] = _mercenariesCreateSound,
            [AbilityType.Arrows] = _arrowLauncherCreateSound,
            [AbilityType.Dragon] = _dragonCreateSound,
            [AbilityType.Hero] = _heroCreateSound,
        };
}
