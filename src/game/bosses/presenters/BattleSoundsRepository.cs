namespace Hexhold.Bosses;

/// <summary>Plays the sound of an ability, whichever side uses it.</summary>
public sealed class BattleSoundsRepository : Component, IBattleEventListener
{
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
            [AbilityType.Mercenaries] = AddSound("ability_mercenaries"),
            [AbilityType.Arrows] = AddSound("ability_arrows"),
            [AbilityType.Dragon] = AddSound("ability_dragon"),
            [AbilityType.Hero] = AddSound("ability_hero"),
        };

    private Sounds.SoundPlayer AddSound(string name) =>
        Object.Add(new Sounds.SoundPlayer { sounds = [AudioClips.Get(name)], soundType = SoundTypes.DeploySFX });
}
