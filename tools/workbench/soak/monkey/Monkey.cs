/*
 * Plays the game with random input until a given number of frames has passed. Play works in
 * stretches: each draws a bias for the moves, then picks one move after another, waits a little
 * and has Inspect look for popups and impossible stocks. Between stretches it looks for a way out
 * of wherever it is. Most moves go through simulated input, while Nudge and its helpers also call
 * the game directly to start battles or decide them. Click counts and the controls on offer at the
 * last pick steer the choice of the next control.
 */
using Hexhold.Journeys;
using static Hexhold.Journeys.BattleSteps;
using static Hexhold.Workbench.Hands;

namespace Hexhold.Workbench;

/// <summary>
/// A player without a plan. It aims mostly at things that react, prefers the controls it has tried least, and does not
/// wait for animations. Every move goes to the log, whose end is printed with a finding.
/// </summary>
internal sealed class Monkey(Random dice)
{
    private const int MostFramesBetweenWaysOut = 8_000;
    private const int FreshControlBonus = 8;
    private const int MostFramesOfALesson = 600;
    private const int MostHurriedFrames = 200_000;

    /// <summary>
    /// Keyed by the path of a control and kept across stretches, so a control stays well tried when
    /// its screen is opened again.
    /// </summary>
    private readonly Dictionary<string, int> _clicks = [];
    private int _hurriedFrames;
    /// <summary>
    /// The paths on offer at the previous pick. A path missing here counts as fresh, as after a
    /// popup has opened.
    /// </summary>
    private HashSet<string> _controlsBefore = [];

    /// <summary>The frames played, less those in which the game only hurried through its own work.</summary>
    public int Frames { get; private set; }

    /// <summary>The popups that were shown, and the <see cref="Targets.Grounds"/> that were played on.</summary>
    public HashSet<string> Seen { get; } = [];

    /// <summary>
    /// Built anew at each read, so that the weights follow the popups, the battle and the tutor of
    /// the moment. The number and order of the entries must not depend on that state, because Play
    /// matches its leanings to them by index.
    /// </summary>
    private (int Weight, Action Move)[] Moves =>
        [
            (PopupManager.instance.IsAlive() && PopupManager.IsAnyPopupOpen() ? 90 : 25, ClickControl),
            (15, () => Click("a thing", Thing())),
            (15, OpenThing),
            (5, () => Click("anywhere", Anywhere())),
            (Targets.IsInBattle ? 40 : 12, () => Drag(dice.Next(4) == 0 ? Anywhere() : Thing())),
            (10, DragControl),
            (4, TurnWheel),
            (4, () => Note("Escape", () => PressKey(Key.Escape))),
            (2, () => Note("type", () => Type(OneOf(["a", " ", "Ж", "<b>", "{0}", "'; --", new string('W', 60)])))),
            (2, () => Note("Enter or Backspace", () => PressKey(OneOf([Key.Enter, Key.Backspace])))),
            (3, () => Note("wait", () => WaitSeconds(dice.Next(1, 4)))),
            (1, Disturb),
            (
                Tutor.isTutorActive ? 20
                : Targets.IsInBattle ? 8
                : 2,
                Nudge
            ),
        ];

    public void Play(int frames)
    {
        var start = Time.Frame;
        while (Frames < frames)
        {
            if (dice.Next(3) > 0 && WayOut.IsOnMap)
                Nudge();

            // Each stretch leans on some moves and neglects others, which gets further than an even mix does.
            int[] leanings = [.. Moves.Select(_ => OneOf([1, 5, 5, 20]))];
            // A stretch lasts up to 7,999 frames but never aims past the total: at 5,000 of 10,000
            // frames, a roll of 7,000 ends it at 10,000.
            for (var end = Math.Min(frames, Frames + dice.Next(MostFramesBetweenWaysOut)); Frames < end; )
            {
                // Weight and leaning multiply: a move of weight 15 counts 300 with a leaning of
                // 20, but 15 with a leaning of 1.
                Choose([.. Moves.Select((entry, i) => (entry.Weight * leanings[i], entry.Move))])();
                WaitFrames(OneOf([0, 0, 0, 2, 6, 20]));
                // Half of the time the hurry is waited out; otherwise the next move may come in
                // the middle of it, after 1 or 20 frames.
                LetHurry(OneOf([1, 20, MostHurriedFrames, MostHurriedFrames]));
                Inspect();
                Frames = Time.Frame - start - _hurriedFrames;
            }

            // The last stretch is left as it is, so that the game is also quit in odd places.
            if (Frames < frames)
                WayOut.Find(dice, () => LetHurry(MostHurriedFrames));
        }
    }

    /// <summary>
    /// A battle whose time stands still does not count as a fight.
    /// </summary>
    private static bool IsFighting => Targets.IsInBattle && !IsDecided && Time.Scale > 0;

    private static ClickableUnit? Boss => Field.ClickableUnits.Find(clickable => clickable is ClickableBoss);

    private static void Note(string move, Action make)
    {
        // Logged before the move is made, so a move that brings the game down is still in the log.
        Log.Info($"[Monkey] frame {Time.Frame} in {Scenes.ActiveName}: {move}");
        make();
    }

    private T OneOf<T>(IReadOnlyList<T> choices) => choices[dice.Next(choices.Count)];

    private T Choose<T>(IReadOnlyList<(int Weight, T Choice)> choices)
    {
        var roll = dice.Next(choices.Sum(entry => entry.Weight));
        // The roll is used up entry by entry. With weights 5, 3 and 2, a roll of 6 drops to 1 and
        // then to -2, which picks the second. The weights must not all be zero, or no entry would
        // match.
        return choices.First(entry => (roll -= entry.Weight) < 0).Choice;
    }

    /// <summary>
    /// Reaches some 20 pixels beyond each edge, so points outside the window are tried too.
    /// </summary>
    private Vector2 Anywhere() => new(dice.Next(-20, Screen.Width + 20), dice.Next(-20, Screen.Height + 20));

    private Vector2 Thing() => Targets.Things() is { Count: > 0 } things ? OneOf(things) : Anywhere();

    private void Click(string what, Vector2 point) =>
        Note(
            $"click {what} at {point}",
            () =>
            {
                for (var clicks = dice.Next(12) == 0 ? 2 : 1; clicks > 0; clicks--)
                    ClickAt(point);
            }
        );

    /// <summary>Selects something and follows where that leads.</summary>
    private void OpenThing()
    {
        Click("a thing", Thing());
        // The controls are looked up again at each step, so the clicks can go on into whatever the
        // last one opened.
        for (var steps = dice.Next(1, 4); steps > 0; steps--)
        {
            WaitFrames(15);
            Inspect();
            ClickControl();
        }
    }

    private void ClickControl()
    {
        if (
            Targets.Controls<IPointerDownHandler>().Union(Targets.Controls<IPointerClickHandler>()).ToList()
            is not { Count: > 0 } controls
        )
            return;
        // The choice has to come before the next two lines, since the appeal depends on both the
        // earlier controls and the click counts that they change.
        var (path, point) = Choose(controls.ConvertAll(control => (AppealOf(control.Path), control)));
        _controlsBefore = [.. controls.Select(control => control.Path)];
        _clicks[path] = _clicks.GetValueOrDefault(path) + 1;
        Click(path, point);
    }

    /// <summary>
    /// An untried control scores 62, one clicked once 32, and from 60 clicks on the integer
    /// division leaves 2, so none drops out entirely. A fresh one scores eight times as much, up to
    /// 496.
    /// </summary>
    private int AppealOf(string control) =>
        (2 + 60 / (1 + _clicks.GetValueOrDefault(control)))
        * (_controlsBefore.Contains(control) ? 1 : FreshControlBonus);

    private void DragControl()
    {
        if (
            Targets.Controls<IPointerDownHandler>().Union(Targets.Controls<IDragHandler>()).ToList() is
            { Count: > 0 } controls
        )
            Drag(OneOf(controls).Point);
    }

    private void Drag(Vector2 from)
    {
        Note($"press {Pointer.Raycast(from)?.Path} at {from}", () => Press(from));
        WaitFrames(OneOf([0, 0, 0, 30]));
        for (var legs = dice.Next(1, 3); legs > 0; legs--)
        {
            var to = dice.Next(4) == 0 ? Anywhere() : Thing();
            Note($"drag to {to}", () => MoveTo(to, dice.Next(1, 10)));
        }
        Inspect();
        // Once in fifteen drags something else happens while the pointer is still held down, such
        // as a lost focus or a jump of the clock.
        if (dice.Next(15) == 0)
            OneOf<Action>([Disturb, TurnWheel, () => Note("Escape", () => PressKey(Key.Escape))])();
        Release();
    }

    private void TurnWheel()
    {
        MoveTo(Anywhere(), frames: 1);
        var notches = dice.Next(-6, 7);
        Note($"wheel {notches}", () => Wheel(notches));
    }

    private void Disturb()
    {
        var span = TimeSpan.FromSeconds(
            dice.Next(2) == 0 ? SecondsToATurn() : OneOf([0, 3, 90, 3_600, 30_000, 400_000])
        );
        // The clock may jump either way, whereas minimising and sleeping use the positive span.
        var jump = OneOf([-span, span]);
        OneOf<Action>([
            () => Note($"minimise for {span}", () => Minimise(span)),
            () => Note($"move the clock by {jump}", () => SkipTime(jump)),
            () =>
                Note(
                    $"move the clock by {jump} and minimise",
                    () =>
                    {
                        SkipTime(jump);
                        Minimise(TimeSpan.Zero);
                    }
                ),
            () => Note($"sleep for {span}", () => Sleep(span)),
            () => Note("switch the focus", () => Application.SetFocused(!Application.IsFocused)),
        ])();
    }

    /// <summary>To just before or after midnight, or the next end or start of a season.</summary>
    private double SecondsToATurn()
    {
        // Starts from the time left until midnight UTC; half of the time the season's remaining
        // time replaces it, if it can be had.
        var seconds = TimeSpan.SecondsPerDay - Clock.UtcNow.TimeOfDay.TotalSeconds;
        if (
            dice.Next(2) == 0
            && CoreManager.HasInstance
            && RatingSteps.Ladder.serverSettings.TryGetStateRemainingTime(out var seasonSeconds, out _)
        )
            seconds = seasonSeconds;
        // With 60 seconds left this gives 40, 58, 61 or 760. With 10 left, the first choice would
        // be negative and becomes 0.
        return Math.Max(0, seconds + OneOf([-20, -2, 1, 700]));
    }

    /// <summary>Chance alone would seldom get through a lesson or into a battle, and never win one.</summary>
    private void Nudge()
    {
        // A lesson takes precedence, even in a battle. In a fight, one nudge in three decides it
        // at once and the others play on.
        if (Tutor.isTutorActive)
            Note("follow the lesson", FollowLesson);
        else if (IsFighting)
            OneOf<Action>([DecideBattle, FightOn, FightOn])();
        else if (WayOut.IsOnMap)
            OneOf<Action>([
                Attack,
                Attack,
                EnterCampaign,
                EnterMission,
                EnterRatingFight,
                EnterRatingFight,
                FinishTasks,
            ])();
    }

    private void DecideBattle()
    {
        var winner = OneOf([Player.Player1, Player.Player1, Player.Player2]);
        Note($"let {winner} win", () => Battle.battleStatusController.OnBattleEvent(new(winner, true, true)));
    }

    /// <summary>Goes about it as a player with a plan does, for long enough to show who stands idle.</summary>
    private void FightOn() =>
        Note(
            "fight on",
            () =>
            {
                // The count starts at 15 or more, so a fight that lasts always comes to 12, where
                // the boss falls, after at least three moves with him alive.
                for (var moves = dice.Next(15, 40); moves > 0 && IsFighting; moves--)
                {
                    // Chance would never fell a boss, and what his attackers do then is worth a look.
                    if (moves == 12)
                        Boss?.unit.model?.Suicide();
                    DropMercenaries();
                    // Asked again because the fight may have ended while the mercenaries were
                    // being dropped.
                    if (IsFighting)
                        BattleBot.Move();
                    TryWaitUntil(() => !IsFighting, seconds: 1);
                }
            }
        );

    private void DropMercenaries()
    {
        if (FindAll("Abilities/Mercenaries/Button").FirstOrDefault() is not RectObject button)
            return;

        // Those who fall on a boss fight at once, and those beside him have to go after him.
        var aside = new Vector2(dice.Next(-150, 150), dice.Next(-150, 150));
        Hands.Drag(button.ScreenRect.Center, Boss is { } boss ? ScreenOf(boss) + aside : Thing());
    }

    private static void FollowLesson()
    {
        // Learning stops when the step changes or after 600 frames, so a step that cannot be
        // completed does not hold up the run.
        var (step, end) = (Tutor.activeStep, Time.Frame + MostFramesOfALesson);
        new Pupil { Retreats = true }.Learn(() => Tutor.activeStep != step || Time.Frame > end);
    }

    private void Attack()
    {
        if (Realm.Frontier is not { Count: > 0 } frontier)
            return;

        // The bosses are few, and a battle with one is the hardest on the troops' wits.
        var lairs = frontier.FindAll(hex =>
            BattleScenes.FieldOf(DataManager.battleTilemap.tilemap[hex.position].sceneName)?.Boss is not null
        );
        // With one lair among ten hexes, it is chosen 55 times in 100: half of the time outright,
        // and in a tenth of the other half.
        var hex = OneOf(lairs.Count > 0 && dice.Next(2) == 0 ? lairs : frontier);
        Note($"attack {hex.position}", () => WorldEvents.SceneBattleLoad.Send(hex, User.CurrentHero));
        // Otherwise the battle, if it comes, is left to whatever moves are rolled next.
        if (dice.Next(2) == 0 && TryWaitUntil(() => IsFighting, seconds: 5))
            FightOn();
    }

    private void EnterCampaign() => Note("go to the campaign map", () => SceneLoader.LoadCampaignMapScene());

    private void EnterMission()
    {
        var mission = OneOf(DataManager.campaign.Missions);
        Note(
            $"start mission {mission.Index}",
            () =>
                CampaignBattleRunner.Run(
                    null,
                    CampaignTable.CampaignIndex,
                    mission.Index,
                    mission.Number,
                    mission.CutSceneName,
                    null
                )
        );
    }

    private void EnterRatingFight()
    {
        if (!RatingSteps.Ladder.IsUnlocked())
            return;
        Note(
            "look for a rating fight",
            () =>
            {
                // Shows the popup directly instead of looking for the way to it, then presses its
                // button by a real click. A match that is not made within 8 seconds is left to the
                // following moves.
                PopupManager.ShowPopup<PopupRatingFights>().Init(isAfterFight: false);
                WaitSeconds(1);
                if (
                    Targets.Controls<Button>().FirstOrDefault(control => control.Path.EndsWith("/Fight")) is
                    (not null, var point)
                )
                    ClickAt(point);
                TryWaitUntil(() => !IsShown("PopupRatingMatchMaking"), 8);
            }
        );
    }

    private void FinishTasks() =>
        Note(
            "finish the tasks",
            () =>
            {
                foreach (var task in ShopSteps.Slots.Where(task => task is { isRunning: true }))
                    task!.progressData.currentValue = task.progressData.targetValue;
                // The count can only rise: with 6 recorded, a roll of 3 leaves 6 and a roll of 9
                // makes it 9.
                ShopSteps.TaskRecord.numCompletedChestTasks = Math.Max(
                    ShopSteps.TaskRecord.numCompletedChestTasks,
                    dice.Next(10)
                );
            }
        );

    /// <summary>The host reads input only now and then while the game hurries.</summary>
    private void LetHurry(int mostFrames)
    {
        var frames = 0;
        for (; Application.IsHurrying && frames < mostFrames; frames++)
            WaitFrames();
        // Only a caller that allows the full 200,000 frames can fail here; the smaller limits
        // return with the game still hurrying. Just the frames waited here are taken off the count
        // of those played.
        Assert.True(frames < MostHurriedFrames, "The game hurries without end.");
        _hurriedFrames += frames;
    }

    private void Inspect()
    {
        Seen.UnionWith(Scenes.FindAll<PopupBase>().Select(popup => popup.GetType().Name));
        Seen.UnionWith(Targets.Grounds());
        var stocks = GameManager.HasUser ? Realm.Stocks() : [];
        if (Targets.IsInBattle)
        {
            // Inspect runs after every move, so the watch is added once to each battle and found
            // again afterwards.
            Battle.Object.GetOrAdd<IdleWatch>();
            stocks = stocks.Concat([
                ("food", Human.food.Value),
                ("stamina", Human.stamina.Value),
                .. Field.Buildings.Select(building => ($"warriors of {building.Name}", building.warriorsAmount.Value)),
            ]);
        }
        foreach (var (place, amount) in stocks.Where(stock => stock.Amount < 0))
            Assert.Fail($"Negative stock: {amount} in {place}.");
    }
}
