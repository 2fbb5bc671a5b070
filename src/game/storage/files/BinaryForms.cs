/*
 * Turns pictures, user data and rating rows into byte arrays and back. Each public Write passes a
 * delegate to the private Write, which supplies the writer and collects the bytes, while the Read
 * methods run a BinaryReader over the array. The bytes carry no field names, types or version, so
 * both sides must handle the same fields in the same order and width; a change to one alone shifts
 * what follows. Lists are a two-byte count followed by their items.
 */
namespace Hexhold.Storage;

/// <summary>The compact forms of the models that are not stored as JSON. Masked numbers are written plain.</summary>
public static class BinaryForms
{
    private const int BytesPerPixel = 4;

    public static byte[] Write(SocialPicture picture) =>
        Write(writer =>
        {
            writer.Write((ushort)picture.Width);
            writer.Write((ushort)picture.Height);
            writer.Write(picture.Pixels);
        });

    public static SocialPicture ReadPicture(byte[] bytes)
    {
        using var reader = new BinaryReader(new MemoryStream(bytes));
        // Arguments are evaluated from left to right, so the width is read before the height.
        // ReadBytes is asked for more than remains after those 4 bytes and returns just the rest;
        // the check below catches a wrong amount.
        var picture = new SocialPicture(reader.ReadUInt16(), reader.ReadUInt16(), reader.ReadBytes(bytes.Length));
        // A picture of 2 by 3 needs 2 * 3 * 4 = 24 bytes. The long keeps large sizes from
        // overflowing an int.
        return picture.Pixels.Length == (long)picture.Width * picture.Height * BytesPerPixel
            ? picture
            : throw new InvalidDataException("The picture's size does not match its pixels");
    }

    public static byte[] Write(UserDataModel model) =>
        Write(writer =>
        {
            writer.Write(model.Gold.Value.unsafeValue);
            writer.Write(model.Energy.Value.unsafeValue);
            WriteList(writer, model.Campaigns, campaign => WriteCampaign(writer, campaign));
            // The property's type picks the overload and so the width: ReadUserData expects two
            // bytes for each of these three, and an int would write four.
            writer.Write(model.WinRate.Wins);
            writer.Write(model.WinRate.Fails);
            writer.Write(model.WinRate.LastResults.ToUInt16());
            WriteList(
                writer,
                model.UnlockableFeatures,
                feature =>
                {
                    writer.Write((byte)feature.Id);
                    writer.Write(feature.IsUnlocked);
                    writer.Write(feature.IsAccepted);
                }
            );
        });

    public static UserDataModel ReadUserData(byte[] bytes)
    {
        using var reader = new BinaryReader(new MemoryStream(bytes));
        return new UserDataModel(
            reader.ReadInt32(),
            reader.ReadInt32(),
            [.. ReadList(reader, ReadCampaign)],
            new WinRate(reader.ReadUInt16(), reader.ReadUInt16(), reader.ReadUInt16()),
            ReadList(reader, ReadFeature)
        );
    }

    public static byte[] Write(List<RatedPlayerModel> rows) =>
        Write(writer =>
            WriteList(
                writer,
                rows,
                row =>
                {
                    writer.Write(row.IsMe);
                    writer.Write(row.Position);
                    // BinaryWriter refuses a null string, so null is stored as empty. On reading,
                    // AvatarUrl goes through NullIfEmpty, while a null Username comes back empty.
                    writer.Write(row.Username ?? "");
                    writer.Write(row.Scores);
                    writer.Write(row.AvatarUrl ?? "");
                }
            )
        );

    public static List<RatedPlayerModel> ReadRatedPlayers(byte[] bytes) =>
        ReadList(
            new BinaryReader(new MemoryStream(bytes)),
            reader => new RatedPlayerModel(
                reader.ReadBoolean(),
                reader.ReadInt32(),
                reader.ReadString(),
                reader.ReadInt32()
            )
            {
                AvatarUrl = reader.ReadString().NullIfEmpty(),
            }
        );

    private static byte[] Write(Action<BinaryWriter> write)
    {
        var bytes = new MemoryStream();
        using var writer = new BinaryWriter(bytes);
        write(writer);
        return bytes.ToArray();
    }

    private static void WriteList<T>(BinaryWriter writer, ICollection<T> list, Action<T> write)
    {
        // Two bytes limit a list to 65535 items.
        writer.Write((ushort)list.Count);
        list.ForEach(write);
    }

    /// <summary>
    /// The spread runs the lazy query at once, so the items are consumed before the caller reads
    /// its next field. A count of 0 gives an empty list.
    /// </summary>
    private static List<T> ReadList<T>(BinaryReader reader, Func<BinaryReader, T> read) =>
        [.. Enumerable.Range(0, reader.ReadUInt16()).Select(_ => read(reader))];

    private static void WriteCampaign(BinaryWriter writer, CampaignModel campaign)
    {
        writer.Write(campaign.IsPurchased.unsafeValue);
        WriteList(
            writer,
            campaign.Abilities,
            ability =>
            {
                writer.Write((byte)ability.Key);
                writer.Write(ability.Value.Value.unsafeValue);
            }
        );
        writer.Write(campaign.Level.Value.unsafeValue);
        writer.Write(campaign.CrownsCredits.Value.unsafeValue);
        writer.Write((int)campaign.Rank.Value);
        WriteList(writer, campaign.Missions, mission => WriteMission(writer, mission));
        writer.Write(campaign.MissionKeys.Value.unsafeValue);
    }

    /// <summary>
    /// Follows the order of WriteCampaign. ToDictionary throws if an ability type occurs twice.
    /// </summary>
    private static CampaignModel ReadCampaign(BinaryReader reader) =>
        new(
            reader.ReadBoolean(),
            ReadList(reader, ReadAbility).ToDictionary(),
            reader.ReadInt32(),
            reader.ReadInt32(),
            (HeroRank)reader.ReadInt32(),
            ReadList(reader, ReadMission),
            reader.ReadInt32()
        );

    /// <summary>
    /// Takes five bytes: one for the type, whose number must therefore fit 0 to 255, and four for
    /// the value.
    /// </summary>
    private static (AbilityType, ObservableValue<SafeInt32>) ReadAbility(BinaryReader reader) =>
        ((AbilityType)reader.ReadByte(), new(reader.ReadInt32()));

    private static void WriteMission(BinaryWriter writer, MissionModel mission)
    {
        writer.Write(mission.IsVictory.Value.unsafeValue);
        writer.Write(mission.IsPurchased.unsafeValue);
        writer.Write(mission.IsWasStarted.unsafeValue);
        writer.Write(mission.Crowns.Value.unsafeValue);
        writer.Write(mission.Scores.Value.unsafeValue);
        writer.Write(mission.BestPosition.Value.unsafeValue);
    }

    /// <summary>
    /// Takes 15 bytes, three flags of one byte and three numbers of four. Swapping two of the same
    /// type would raise no error, only mix up their values.
    /// </summary>
    private static MissionModel ReadMission(BinaryReader reader) =>
        new(
            reader.ReadBoolean(),
            reader.ReadBoolean(),
            reader.ReadBoolean(),
            reader.ReadInt32(),
            reader.ReadInt32(),
            reader.ReadInt32()
        );

    /// <summary>
    /// Member initialisers run in the order written, so moving a line here changes which byte it
    /// reads.
    /// </summary>
    private static UnlockableFeatureState ReadFeature(BinaryReader reader) =>
        new()
        {
            Id = (UnlockableFeatureIds)reader.ReadByte(),
            IsUnlocked = reader.ReadBoolean(),
            IsAccepted = reader.ReadBoolean(),
        };
}
