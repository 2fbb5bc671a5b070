/*
 * Checks the conditions that guard scene transitions, and a state machine whose states are
 * components. Flag is a condition that counts how often it is asked, which shows whether a
 * combination looked at its right side. Noting is a state that writes its entry, updates and exit
 * into the shared _story, so the whole life of the machine can be compared as one list.
 */
namespace Hexhold.Tests.App;

public sealed class SceneMachineTests : EngineTest
{
    private readonly List<string> _story = [];

    /// <summary>For the inputs 00, 01, 10 and 11: the verdicts, and whether the right one was asked.</summary>
    [Theory]
    [InlineData("and", "0001", "0011")]
    [InlineData("or", "0111", "1100")]
    [InlineData("xor", "0110", "1111")]
    [InlineData("not", "1100", "0000")]
    public void ConditionsCombineAndAskNoMoreThanTheyMust(string kind, string verdicts, string asksRight)
    {
        var (results, asked) = ("", "");
        for (var inputs = 0; inputs < 4; inputs++)
        {
            // The two bits of inputs are the two sides: 2 is "10", with left true and right false.
            // Both are made anew for each input, so the count starts from zero.
            SceneCondition left = inputs >= 2 ? new AlwaysTrueCondition() : new Flag(false);
            var right = new Flag(inputs % 2 == 1);
            SceneCondition condition = kind switch
            {
                "and" => new AndCondition(left, right),
                "or" => new OrCondition(left, right),
                "xor" => new XOrCondition(left, right),
                _ => new NotCondition(left),
            };
            results += condition.Test() ? 1 : 0;
            // For "and" the digits become 0011, since the right side is asked only when the left
            // is true; "or" gives the reverse, 1100.
            asked += right.TimesAsked;
        }
        Assert.Equal((verdicts, asksRight), (results, asked));
    }

    [Fact]
    public void AMachineOfComponentsRunsFromItsStartUntilItIsDroppedWithoutAnExit()
    {
        var host = SceneObject.Create("Machine");
        var (wait, go) = (host.Add(new Noting("wait", _story)), host.Add(new Noting("go", _story)));
        // Holds as soon as wait has been updated once, so the story has a single "wait".
        wait.AddTransition(go, () => _story.Contains("wait"));
        var machine = host.Add(new PredciatedStateMachineComponent { beginState = wait });
        // Adding the component starts nothing; the states run only after Init.
        Step(5);
        Assert.Empty(_story);

        machine.Init();
        Until(() => _story.Contains("go"));
        machine.Dispose();
        Step(5);

        // There is no "-go", because disposal leaves the current state without calling OnExit, and
        // the five later frames add nothing.
        Assert.Equal(["+wait", "wait", "-wait", "+go", "go"], _story);
    }

    private sealed class Flag(bool value) : SceneCondition
    {
        public int TimesAsked { get; private set; }

        public override bool Test()
        {
            TimesAsked++;
            return value;
        }
    }

    private sealed class Noting(string name, List<string> story) : StateComponent
    {
        public override void OnEnter() => story.Add("+" + name);

        public override void OnUpdate(float deltaTime) => story.Add(name);

        public override void OnExit() => story.Add("-" + name);
    }
}
