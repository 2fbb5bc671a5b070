/*
 * Covers two ways of storing data: Prefs, a file of named values that has to outlive damage and
 * failed saves, and FieldJson, which turns an object's fields into JSON and back. Outer and Inner
 * provide the field kinds for the latter.
 */
using System.Text.Json;
using Hexhold.Engine;

namespace Hexhold.Engine.Tests;

public sealed class StoredDataTests : EngineTest
{
    private enum Mood
    {
        Calm,
        Cross = 7,
    }

    private string PrefsPath => Path.Combine(DataDirectory, Prefs.FileName);

    [Fact]
    public void PreferencesKeepTheirKindAndOnlyWhatWasSaved()
    {
        Prefs.SetInt("count", -3);
        Prefs.SetFloat("time", 2);
        Prefs.SetString("name", "Ёж \"7\"");
        Prefs.Save();
        Prefs.SetInt("unsaved", 1);
        Prefs.Reload();
        // The key "time" was saved as a float, so asking for it as an int gives the fallback 9 and
        // not 2.
        Assert.Equal(
            (-3, 2f, "Ёж \"7\"", 9, false),
            (
                Prefs.GetInt("count"),
                Prefs.GetFloat("time"),
                Prefs.GetString("name"),
                Prefs.GetInt("time", 9),
                Prefs.HasKey("unsaved")
            )
        );
    }

    /// <summary>
    /// The text breaks off inside the second value. The complete first entry is still read, the
    /// torn one is dropped, and the damaged text is kept under another name.
    /// </summary>
    [Fact]
    public void ACutOffPreferenceFileIsSetAsideAndItsIntactEntriesAreKept()
    {
        ExpectError("Damaged file set aside");
        const string damaged = """{"first": 1, "second": "tw""";
        File.WriteAllText(PrefsPath, damaged);
        Assert.Equal((1, false), (Prefs.GetInt("first"), Prefs.HasKey("second")));
        Assert.Equal(damaged, File.ReadAllText(PrefsPath + ".damaged"));
    }

    [Fact]
    public void AFailedSaveLeavesTheOldFileAndIsTriedAgain()
    {
        ExpectError("Could not save");
        Prefs.SetInt("gold", 1);
        Prefs.Save();
        // A folder in the place of the temporary file makes the save fail before the real file is
        // touched. The later Save has no new value to write, so the failed one must still count as
        // unsaved.
        var obstacle = Directory.CreateDirectory(PrefsPath + ".tmp");
        Prefs.SetInt("gold", 2);
        Prefs.Save();
        Assert.Contains("1", File.ReadAllText(PrefsPath));
        obstacle.Delete();
        Prefs.Save();
        Prefs.Reload();
        Assert.Equal(2, Prefs.GetInt("gold"));
    }

    [Fact]
    public void FieldJsonWritesSavedFieldsInOrderAndBothReadersAgree()
    {
        var record = new Outer(5)
        {
            mood = Mood.Cross,
            cell = new(1, 2),
            skipped = 3,
        };
        var json = FieldJson.Write(record);
        // An enum is written as its number, and null fields as empty values, so the null inner
        // becomes an object. The private-looking _id is there because of its attribute, and
        // skipped is missing because of its own.
        Assert.Equal("""{"mood":7,"cell":{"x":1,"y":2},"inner":{"text":"","numbers":[]},"_id":5}""", json);
        Assert.All(
            [FieldJson.Read<Outer>(json), Json.Read<Outer>(json)!],
            read => Assert.Equal(json, FieldJson.Write(read))
        );
        Assert.NotNull(FieldJson.Read<Outer>("""{"unknown":1}""").inner?.numbers);
    }

    /// <summary>
    /// No text, an array instead of an object, a word for a number, and a number too large for a
    /// long must all end in the same kind of exception, so that callers need to catch only one.
    /// </summary>
    [Theory]
    [InlineData("")]
    [InlineData("[1]")]
    [InlineData("""{"_id":"five"}""")]
    [InlineData("""{"inner":{"numbers":[1e99]}}""")]
    public void AnyMisfitIsAJsonException(string text) =>
        Assert.ThrowsAny<JsonException>(() => FieldJson.Read<Outer>(text));

    private sealed class Outer(int id)
    {
        public Mood mood;
        public Vector2Int cell;
        public Inner? inner = null;

        [NotSaved]
        public int skipped;

        [Saved]
        internal int _id = id;

        public Outer()
            : this(0) { }
    }

    private sealed class Inner
    {
        public string? text = null;
        public List<long>? numbers = null;
    }
}
