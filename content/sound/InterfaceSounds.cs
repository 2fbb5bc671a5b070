/*
 * Synthesizes the short sounds of the interface and the longer fanfares for turning points such as
 * victory. Sounds sends each entry through Soft, which leaves the wave dry, or Fanfare, which adds
 * the same reverberation to each. The choice also sets the recipe's SoundKind.
 */
using static Hexhold.Sound.Instruments;

namespace Hexhold.Sound;

/// <summary>What buttons, windows and the realm's business sound like.</summary>
internal sealed class InterfaceSounds : IComposer
{
    /// <summary>
    /// Layers in a fanfare keep time only through their rests and delays, so change them together.
    /// In victory the horn and bass reach their last notes after 10 beats of .17, and the bell
    /// rests 20 beats of .085: both make 1.7 seconds. In defeat the thump waits 1.68 seconds, 4
    /// beats of .42, to fall on the final D4.
    /// </summary>
    public IEnumerable<SoundRecipe> Sounds() =>
        [
            Soft("click", () => Knock(620)),
            Soft("click_refused", () => Knock(210) + Knock(170).After(.09)),
            Soft("toggle", () => Knock(520) * .7 + Knock(820).After(.05)),
            Soft("popup_open", () => Whoosh(500, 1800, .16) * .5 + Harp(Pitch("A4"), 0).Decaying().After(.08)),
            Soft("popup_close", () => Whoosh(1500, 420, .15) + Knock(330).After(.1) * .5),
            Soft("card_flip", () => Whoosh(1200, 3800, .1) + Bell(Pitch("E6"), .4).After(.08) * .5),
            Soft("coins", () => Series(5, .055, i => Clang(2300 + i * 370 % 900, .16))),
            Soft("harvest", () => Hiss(3200, .09) + Bell(Pitch("G5"), .25).After(.03) * .4),
            Soft("building_select", () => Knock(420) + Bell(Pitch("D5"), .2) * .4),
            Soft("anvil", () => Series(3, .2, i => Clang(1180, i == 2 ? .6 : .22) + Knock(300) * .4)),
            Soft("equip", () => Hiss(1400, .1) + Clang(880, .2).After(.05) * .7 + Thump(150).After(.05) * .6),
            Fanfare("level_up", () => Play(Bell, .09, "D5:1 F#5 A5 D6:7") + Play(Strings, .09, "-:3 D4+A4+F#5:6") * .6),
            Fanfare(
                "battle_start",
                () => Play(Horn, .16, "D4 D4:0.5 D4:0.5 A4+D4:5") + Series(2, .32, _ => Thump(70, .5)) * .9
            ),
            Fanfare(
                "victory",
                () =>
                    Play(Horn, .17, "D4 F#4 A4 D5:2 A4 D5+A4+F#4:2 E5+A4+C#4:2 F#5+D5+A4:7")
                    + Play(Bass, .17, "D3:6 G2:2 A2:2 D3:7") * .7
                    + Play(Bell, .085, "-:20 D6 F#6 A6 D7:9") * .25
            ),
            Fanfare(
                "defeat",
                () =>
                    Play(Horn, .42, "A4 G4 F4 E4 D4:3") * .8
                    + Play(Strings, .42, "D3+F3:2 Bb2+G3 A2+C#3 D3+A2:3")
                    + Thump(55, .9).After(1.68)
            ),
        ];

    private static SoundRecipe Soft(string name, Func<Wave> make) => new(name, SoundKind.Interface, make);

    /// <summary>
    /// The echo is added inside a new lambda, so make still runs only when the recipe's function is
    /// called, and the echo covers the whole mix.
    /// </summary>
    private static SoundRecipe Fanfare(string name, Func<Wave> make) =>
        new(name, SoundKind.Fanfare, () => make().Reverberated(.3, 1.1));
}
