namespace Hexhold.Tests.Data;

public sealed class LoaderTests : EngineTest
{
    [Theory]
    [InlineData("items", "\"id\": 201,", "\"id\": 201, \"colour\": 1,", "$.items.iron.colour: unknown field")]
    [InlineData("items", "\"id\": 202,", "\"id\": 201,", "$.items.hides: the item id 201 is taken")]
    [InlineData("items", "\"id\": 202,", "\"id\": 202, \"id\": 209,", "$.items.hides.id: repeated field")]
    [InlineData("items", "\"id\": 203,", "", "$.items.cloth: missing field 'id'")]
    [InlineData("items", "\"id\": 204,", "\"id\": 204.5,", "$.items.wood.id: expected a whole number")]
    [InlineData("buildings", "[\"wood\"]", "[\"timber\"]", "$.buildings.Sawmill.makes[0]: there is no item 'timber'")]
    [InlineData("buildings", "\"Sawmill\"", "\"102\"", "$.buildings.102: '102' is no BuildType")]
    [InlineData("units", "\"MoveSpeed\"", "\"AttackCount\"", "settings.json does not list the parameter AttackCount")]
    [InlineData("world", " 6 M", " ? M", "$.map[2]: no terrain has the sign '?'")]
    [InlineData("conquest", "\"ai_lvl_step\"", "\"ai_step\"", "$.generator.ai_step: unknown field")]
    [InlineData("start", "\"landRadius\": 1,", "\"landRadius\": 1,,", "invalid start")]
    public void BadDataIsRefusedWithFileLineAndPlace(string file, string good, string bad, string complaint)
    {
        var path = $"data/{file}.json";
        var text = Content.ReadText(path);
        var line = text.AsSpan(0, text.IndexOf(good, StringComparison.Ordinal)).Count('\n') + 1;
        var loader = new DesignLoader(asked => asked == path ? text.Replace(good, bad) : Content.ReadText(asked));

        var failure = Assert.Throws<GameDesignException>(loader.Load);

        Assert.Contains($"{path}({line})", failure.Message);
        Assert.Contains(complaint, failure.Message);
    }

    [Theory]
    [InlineData("2.5", 9, 2.5f, 3)]
    [InlineData("{ \"base\": 20, \"plus\": 3 }", 4, 29, 29)]
    [InlineData("{ \"base\": 30, \"times\": 1.5 }", 0, 20, 0)]
    [InlineData("{ \"base\": 100, \"times\": 1.7, \"from\": 2 }", 5, 491, 490)]
    [InlineData("{ \"base\": 2, \"plus\": -0.03, \"decimals\": 2 }", 3, 1.94f, 2)]
    [InlineData("{ \"base\": 1000, \"times\": 1.5, \"decimals\": -2 }", 4, 3400, 3400)]
    public void GrowthRulesGiveFiguresAndRoundPrices(string rule, int level, float figure, int price)
    {
        var growth = DataFile.ReadText("rule", rule, node => new Growth(node));

        Assert.Equal((figure, price), (growth.At(level), growth.PriceAt(level)));
    }

    [Fact]
    public void TheBinderFillsNestedRecordsAndKeepsDefaults()
    {
        const string json =
            """{ "cell": [3, -4], "kinds": { "Sawmill": [1, 2] }, "next": { "name": "inner", "next": null } }""";

        var sample = DataFile.ReadText("sample", json, new DataBinder().Bind<Sample>);

        Assert.Equal(("default", new Vector2Int(3, -4), "inner"), (sample.name, sample.cell, sample.next?.name));
        Assert.Equal([1, 2], sample.kinds[BuildType.Sawmill]);
    }

    public sealed class Sample
    {
        public string name = "default";
        public Vector2Int cell;
        public Dictionary<BuildType, int[]> kinds = [];
        public Sample? next;
    }
}
