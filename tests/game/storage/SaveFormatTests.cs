/*
 * Pins down the forms in which saves are written: byte strings, cipher, compression, JSON records
 * and masked numbers. Most tests write a value, compare it with fixed text or bytes, and read it
 * back. Existing saves depend on these exact forms, so a changed expectation here means a changed
 * format. The last tests cover the containers above them, namely limited values, the campaign
 * record and the list of completed dialogs.
 */
using System.IO.Compression;

namespace Hexhold.Tests.Storage;

public sealed class SaveFormatTests : EngineTest
{
    /// <summary>
    /// Text is stored as two bytes per character, low byte first. "abc" ends in 63 00 and loses the
    /// 00, while U+0101 ends in 01 and keeps all its bytes. Reading back, an odd count shows that a
    /// zero was dropped.
    /// </summary>
    [Theory]
    [InlineData("abc", "6100620063")]
    [InlineData("a\u0101", "61000101")]
    [InlineData("", "")]
    public void TheTightFormDropsOnlyAFinalZeroByte(string text, string hex)
    {
        Assert.Equal(hex, text.ToByteArrayUnsafe(StringType.Tight).ToStringUnsafe(StringType.Hex));
        Assert.Equal(text, hex.ToByteArrayUnsafe(StringType.Hex).ToStringUnsafe(StringType.Tight));
    }

    [Fact]
    public void TheCipherFillsWholeBlocksAndReverses()
    {
        for (var length = 0; length < 20; length++)
        {
            byte[] clear = [.. Enumerable.Range(1, length).Select(value => (byte)value)];
            var enciphered = BlowFish.Encrypt(clear);
            // Padding is added even to whole blocks: 7 bytes become 8, and 8 become 16.
            Assert.Equal(length / 8 * 8 + 8, enciphered.Length);
            Assert.Equal(clear, BlowFish.Decrypt(enciphered));
        }
        Assert.Equal(-123456789, BlowFish.Decrypt(BlowFish.Encrypt(-123456789)));
        Assert.Equal(long.MinValue + 5, BlowFish.Decrypt(BlowFish.Encrypt(long.MinValue + 5)));
        // Seven bytes are not a whole block, so they are refused instead of being decrypted in
        // part.
        Assert.Throws<InvalidDataException>(() => BlowFish.Decrypt(new byte[7]));
    }

    /// <summary>If this fails, every existing save has become unreadable.</summary>
    [Fact]
    public void TheCipherNeverChanges() => Assert.Equal("7xLVPt3ZUOC+t8H1b025DA==", BlowFish.Encrypt("Hexhold"));

    [Fact]
    public void ACompressedRecordIsALengthAndAGzipMemberAndInflatesWhole()
    {
        byte[] data = [.. Enumerable.Range(0, 101_376).Select(_ => (byte)Rng.Range(0, 256))];
        var record = Compressor.Compress(data);

        // The first four bytes are the length, low byte first: 101376 is 0x00018C00. The gzip
        // header follows with its signature, method 8 and no flags.
        Assert.Equal("008C01001F8B0800", Convert.ToHexString(record, 0, 8));
        // The gzip time field counts whole seconds, so this holds only while the test clock has no
        // fraction of a second.
        Assert.Equal(Clock.Now, DateTime.UnixEpoch.AddSeconds(BitConverter.ToUInt32(record, 8)));
        Assert.Equal("00FF", Convert.ToHexString(record, 12, 2));
        // The platform's own reader must accept the member once the length is skipped.
        new GZipStream(new MemoryStream(record[4..]), CompressionMode.Decompress).CopyTo(Stream.Null);
        Assert.Equal(data, Compressor.Decompress(record, data.Length));
        Assert.Contains(
            "size=101376 exceeded allowed limit=101375",
            Assert.Throws<InvalidDataException>(() => Compressor.Decompress(record, data.Length - 1)).Message
        );
    }

    [Fact]
    public void AHexRecordHasItsMembersInOrderAndLeavesOutEmptyPiles()
    {
        // The second pile has an amount of 0 and is missing from the JSON below, while empty lists
        // and a default building are written out.
        var hex = new HexData(7, 6, (HexType)110, 1) { time = 12.5, store = [Goods(4, 3), Goods(5, 0)] };
        Assert.Equal(
            """{"posX":7,"posY":6,"type":110,"variant":0,"playerID":1,"time":12.5,"isWait":false,"build":{"status":0,"type":0,"level":0,"timer":0,"indexRecipe":0,"itemProduceBaseID":0,"items":[],"cycleTimer":0},"store":[{"ID":4,"baseID":204,"amount":3,"isNew":false,"paramType":[],"paramValue":[],"paramIsPercent":[]}]}""",
            FieldJson.Write(new ProgressRecordFiller().Fill(hex))
        );

        static ItemData Goods(int id, int amount) => new(new ItemProgressData().SetValues(id, 204, amount, false));
    }

    [Fact]
    public void MaskedNumbersKeepTheirValueAtTheEdgesAndArePlainInJson()
    {
        Assert.All(
            [int.MinValue, 0, 2147475455, 2147475456, int.MaxValue],
            value => Assert.Equal(value, new SafeInt32(value).unsafeValue)
        );
        Assert.Equal(ulong.MaxValue, new SafeUInt64(ulong.MaxValue).unsafeValue);
        Assert.Equal(
            (uint.MaxValue, long.MinValue),
            (new SafeUInt32(uint.MaxValue).unsafeValue, new SafeInt64(long.MinValue).unsafeValue)
        );
        Assert.All(
            [0.0001f, 0.1f, -2, float.MaxValue, float.PositiveInfinity],
            value => Assert.Equal(value, new SafeFloat(value).unsafeValue)
        );
        Assert.All([1e-15, 0.1, double.MinValue], value => Assert.Equal(value, new SafeDouble(value).unsafeValue));
        // JSON carries the plain number, neither its masked form nor the longer digits of a float
        // widened to double.
        Assert.Equal(("0.1", 0.1f), (Json.Write(new SafeFloat(0.1f)), Json.Read<SafeFloat>("0.1").unsafeValue));
        // Three separately built values collapse into one, so equality and hash have to follow the
        // value and not the mask.
        Assert.Single(new HashSet<SafeInt32> { 5, 5, 5 });

        var progress = new RatingFightsProgress { Score = 42, WinLoseRatio = -1 };
        const string json =
            """{"Score":42,"SeasonNumber":0,"LeagueReached":0,"DivisionReached":0,"RewardIsGivenForSeason":0,"WinLoseRatio":-1}""";
        Assert.Equal([json, json], new[] { FieldJson.Write(progress), Json.Write(progress) });
        Assert.Equal(
            [progress, progress],
            new[] { FieldJson.Read<RatingFightsProgress>(json), Json.Read<RatingFightsProgress>(json)! }
        );
    }

    [Fact]
    public void ALimitedNumberClampsAndAnnouncesOnlyChanges()
    {
        var energy = new ReactiveLimitedSafeInt32(2, 0, 5);
        List<int> seen = [];
        // Subscribing announces the current 2 at once. Then 9 is clamped to 5 and announced, and
        // setting 5 again is silent. After disposal -3 is still clamped to 0, but nobody hears of
        // it.
        energy.Subscribe(value => seen.Add(value));
        energy.Value = 9;
        energy.Value = 5;
        energy.Dispose();
        energy.Value = -3;
        Assert.Equal([2, 5], seen);
        Assert.Equal(0, energy.Value.unsafeValue);
    }

    [Fact]
    public void TheCampaignRecordReadsBackAndIsFilledUpToItsSizes()
    {
        var saved = new CampaignProgressHandler();
        saved.SetDefault();
        // Takes the third campaign out of the saved record, and loading must add it back with its
        // 40 missions and no crowns.
        saved.Model.Campaigns.RemoveAt(2);
        saved.CurrentCampaign[3].Crowns.Value = 2;
        new[] { true, false, true }.ForEach(saved.Model.WinRate.Add);

        var loaded = new CampaignProgressHandler();
        loaded.Import(saved.Export());
        Assert.Equal(
            [(46, 2), (40, 0), (40, 0)],
            loaded.Model.Campaigns.Select(campaign => (campaign.Count(), campaign.CrownsAll))
        );
        // Two wins, one loss and a bit per fight, set for a win. The rate divides by 16 even
        // though only three fights were fought.
        Assert.Equal(new WinRateProgressData(2, 1, 0b101), loaded.Model.WinRate.GetProgress());
        Assert.Equal(2 / 16f, loaded.Model.WinRate.GetWinRate());
    }

    [Fact]
    public void CompletedDialogsSurviveAFailedWrite()
    {
        const string file = "ef7af79af128b0d31fe37e17825763e8";
        ExpectError("Can't save data to file");
        CompletedDialogsStorage.LoadFromFile();
        var obstacle = Directory.CreateDirectory(FilePrefs.Path + file + ".tmp");
        // Tries to write at once and fails on the directory in the way. The pair has to stay in
        // memory, marked as unsaved, for `SaveDirty` to write it later.
        CompletedDialogsStorage.SetCompleted(1, 2);
        obstacle.Delete();
        CompletedDialogsStorage.SaveDirty();

        Assert.Equal("""{"Pairs":[{"CampaignIndex":1,"MissionIndex":2}]}""", FilePrefs.GetStringSafe(file));
        // Loads again so that the answers below come from the file and not from memory.
        CompletedDialogsStorage.LoadFromFile();
        Assert.Equal(
            (true, false),
            (CompletedDialogsStorage.IsCompleted(1, 2), CompletedDialogsStorage.IsCompleted(0, 0))
        );
    }
}
