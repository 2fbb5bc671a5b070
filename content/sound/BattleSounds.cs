/*
 * Synthesizes effects for marching, fighting, building and magic from the voices in Instruments.
 * Sounds pairs each name with a function that makes its wave, and Effect turns the pair into a
 * recipe, so a new sound needs only a new entry in the list. Footstep and Debris are mixtures that
 * several entries share, scaled and delayed to suit each one. Noise draws on fixed seeds, so its
 * grain is the same from run to run.
 */
using static Hexhold.Sound.Instruments;

namespace Hexhold.Sound;

/// <summary>Feet, blades, bows, buildings, beasts and spells.</summary>
internal sealed class BattleSounds : IComposer
{
    /// <summary>
    /// Series calls its function with 0, 1, 2 and so on, and many entries vary pitch or loudness by
    /// that index: the whooshes of dragon_appear grow through .5, .75 and 1, those of dragon_leave
    /// fade through 1, .7 and .4. A remainder scatters pitches without a random source: frost's i *
    /// 830 % 1900 is worked from left to right, giving bells at 2100, 2930, 3760, 2690 and so on. A
    /// factor at the end of a sum scales only its last term.
    /// </summary>
    public IEnumerable<SoundRecipe> Sounds() =>
        [
            Effect("march", () => Series(4, .17, Footstep)),
            Effect("hooves", () => Series(3, .24, _ => Series(3, .055, i => Knock(300 + i * 55) + Thump(110, .06)))),
            Effect("squad_leave", () => Play(Horn, .07, "A3 D4:2") * .6 + Series(3, .15, Footstep).After(.1)),
            Effect("squad_arrive", () => Footstep(0) + Knock(190).After(.08)),
            Effect("squad_land", () => Thump(75, .3) + Hiss(700, .22) + Clang(900, .12).After(.04) * .25),
            Effect("sword_hit", () => Whoosh(900, 2600, .07) * .5 + (Clang(1350, .24) + Hiss(4200, .04)).After(.05)),
            Effect("sword_clash", () => Clang(1720, .2) + Clang(1100, .14) * .6 + Hiss(5000, .03)),
            Effect(
                "bow_shot",
                () => Tone(.12, Glide(330, 190, .1), .6, .3).Decaying(.001) + Whoosh(3400, 1500, .2).After(.02) * .5
            ),
            Effect("arrow_hit", () => Knock(380) + Tone(.14, t => 190 + 25 * Sin(t * 380), .5).Decaying() * .4),
            Effect(
                "trebuchet_shot",
                () => Series(4, .04, i => Knock(200 + i * 25)) * .5 + Whoosh(240, 900, .45).After(.12)
            ),
            Effect("boulder_hit", () => Thump(58, .45) + Rumble(.5) * .7 + Debris(5) * .4),
            Effect("warrior_fall", () => Thump(120, .14) + Hiss(900, .12) * .8 + Clang(760, .12).After(.09) * .2),
            Effect("construction", () => Series(4, .19, i => Knock(i % 2 == 0 ? 470 : 400) + Thump(160, .07) * .5)),
            Effect("construction_done", () => Knock(400) + Play(Harp, .08, "-:1 G4 B4 D5") * .6),
            Effect("demolish", () => Rumble(.9) + Thump(62, .4) + Debris(9) * .5),
            Effect(
                "building_captured",
                () => Play(Horn, .1, "A4 D5+F#4:3.5").Reverberated() + Bell(Pitch("D6")).After(.1) * .3
            ),
            Effect("building_lost", () => Play(Horn, .16, "F4+D4 C#4+A3:2.6").Reverberated() + Thump(65, .4)),
            Effect("buff_attack", () => Whoosh(1500, 5200, .22) * .6 + Clang(1560, .5).After(.16)),
            Effect("buff_defence", () => Clang(392, .7) + Thump(98) + Bell(Pitch("G5")).After(.08) * .3),
            Effect("buff_produce", () => Play(Bell, .07, "C5:1 E5 G5 C6:6")),
            Effect("ability_mercenaries", () => Play(Horn, .14, "E3 B3:3") + Series(4, .14, Footstep).After(.2) * .7),
            Effect("ability_arrows", () => Series(8, .055, i => Whoosh(4200 - i * 170, 1300, .3))),
            Effect("ability_dragon", () => Rumble(.8, 120) * .5 + Roar(120, .8)),
            Effect("ability_hero", () => Play(Horn, .1, "D4 A4 D5:4").Reverberated() + Whoosh(3000, 600, .6) * .4),
            Effect("dragon_appear", () => Series(3, .34, i => Whoosh(160, 520, .32) * (.5 + i * .25))),
            Effect("dragon_scream", () => Roar(210, 1.1).Reverberated() + Noise(1.1).LowPass(900).Swelling(.3, .6)),
            Effect("dragon_leave", () => Series(3, .34, i => Whoosh(480, 150, .32) * (1 - i * .3))),
            Effect("bear_roar", () => Roar(95, .7)),
            Effect("boss_roar", () => Roar(62, 1.1).Reverberated()),
            Effect("boss_smash", () => Thump(46, .7) + Rumble(.8, 150) + Debris(6) * .3),
            Effect("frost", () => Series(7, .04, i => Bell(2100 + i * 830 % 1900, .3)) * .5 + Whoosh(6000, 2600, .4)),
            Effect(
                "dark_magic",
                () =>
                    (Tone(.45, Glide(420, 150, .45), .4) + Tone(.45, Glide(436, 160, .45)))
                        .Swelling(.05, .3)
                        .Reverberated() + Whoosh(500, 1900, .35)
            ),
            Effect(
                "skeleton_rise",
                () =>
                    Series(8, .048, i => Knock(700 + i * 230 % 600))
                    + Tone(.6, Glide(110, 165, .6), .5, .3).Swelling(.3, .25) * .3
            ),
        ];

    /// <summary>
    /// Passes make on uncalled, which is why the entries above are lambdas and not finished waves.
    /// </summary>
    private static SoundRecipe Effect(string name, Func<Wave> make) => new(name, SoundKind.Effect, make);

    /// <summary>
    /// Even steps thump at 95 and odd ones at 82, like two different feet. The step also seeds the
    /// hiss, so the grit differs from one step to the next.
    /// </summary>
    private static Wave Footstep(int step) =>
        Thump(step % 2 == 0 ? 95 : 82, .08) * .7 + Hiss(1100, .07, step) + Clang(2400, .05) * .06;

    /// <summary>
    /// Debris(5) knocks at 240, 410, 580, 330 and 500 with loudness 1, .8, .6, .4 and .2. Without
    /// the cast to double, i / pieces would be 0 for each piece and nothing would fade. The delay
    /// lets the blow itself sound first.
    /// </summary>
    private static Wave Debris(int pieces) =>
        Series(pieces, .07, i => Knock(240 + i * 170 % 420) * (1 - (double)i / pieces)).After(.08);
}
