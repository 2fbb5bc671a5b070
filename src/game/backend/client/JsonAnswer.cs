/*
 * Gives typed access to JSON members for the readers in PlayFabWrapper, and names the exceptions
 * that such reading raises.
 */
using System.Globalization;
using System.Text.Json;

namespace Hexhold.Backend;

/// <summary>Reads the members of a JSON answer; each throws when its member is missing or of another type.</summary>
internal static class JsonAnswer
{
    /// <summary>
    /// A missing member raises KeyNotFoundException, a wrong JSON type InvalidOperationException,
    /// and a number such as 1.5 read by Int raises FormatException.
    /// </summary>
    public static bool IsMalformed(Exception e) =>
        e is JsonException or KeyNotFoundException or InvalidOperationException or FormatException;

    public static int Int(this JsonElement answer, string member) => answer.GetProperty(member).GetInt32();

    public static long Long(this JsonElement answer, string member) => answer.GetProperty(member).GetInt64();

    public static string Text(this JsonElement answer, string member) =>
        answer.GetProperty(member).GetString() ?? throw new FormatException(member + " is null");

    public static string? OptionalText(this JsonElement answer, string member) =>
        answer.TryGetProperty(member, out var value) ? value.GetString() : null;

    /// <summary>
    /// True even when the member's value is null.
    /// </summary>
    public static bool Has(this JsonElement answer, string member) => answer.TryGetProperty(member, out _);

    /// <summary>
    /// A time without an offset is taken as UTC, and one with an offset is converted: 12:00+02:00
    /// becomes 10:00.
    /// </summary>
    public static DateTime UtcTime(this JsonElement answer, string member) =>
        DateTime.Parse(
            answer.Text(member),
            CultureInfo.InvariantCulture,
            DateTimeStyles.AssumeUniversal | DateTimeStyles.AdjustToUniversal
        );
}
