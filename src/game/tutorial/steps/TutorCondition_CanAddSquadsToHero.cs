namespace Hexhold.Tutoring;

/// <summary>The current hero leads fewer whole squads than he could.</summary>
public sealed class TutorCondition_CanAddSquadsToHero : TutorCustomCondition
{
    public override bool IsTrue()
    {
        var squad = User.CurrentHero!;
        var (size, formed) = (squad.SquadSize, 0);
        foreach (var kind in DataManager.ArmyKinds)
            formed += squad.GetUnit(kind).amount / size;
        return formed < (int)squad.hero.GetHeroParamValue(ParamType.SquadsMax);
    }
}
