using System.Globalization;
using System.Text.Encodings.Web;
using System.Text.Json;

namespace Hexhold.Backend;

public sealed partial class Qorinlytics
{
    /// <summary>Something that happened: a name and ordered fields, each a number or a text.</summary>
    public abstract class Event(string eventName, params (string Name, object? Value)[] fields)
    {
        public string EventName { get; } = eventName;
        public DateTime EventCreatedTimestamp { get; } = Clock.Now;

        protected virtual bool DisableTimestamp => false;
        protected virtual IEnumerable<(string Name, object? Value)> Fields => fields;

        /// <summary>One line of JSON: an object whose only member is named after the event.</summary>
        public string Serialize()
        {
            var members = DisableTimestamp
                ? Fields
                : Fields.Append(
                    ("dt", EventCreatedTimestamp.ToString("yyyy-MM-dd HH:mm:sszz", CultureInfo.InvariantCulture))
                );
            return $"{{\"{EventName}\":{{{string.Join(',', members.Select(member => $"\"{member.Item1}\":{Format(member.Item2)}"))}}}}}";
        }

        /// <summary>The endpoint takes every number, code and flag as a float of seven digits.</summary>
        private static string Format(object? value) =>
            value is null or string
                ? $"\"{JsonEncodedText.Encode((string?)value ?? "", JavaScriptEncoder.UnsafeRelaxedJsonEscaping)}\""
                : Convert.ToSingle(value, CultureInfo.InvariantCulture).ToString("G7", CultureInfo.InvariantCulture);
    }

    internal sealed class SessionInfoEvent_Internal(string appVersion, string osVersion, string deviceModel)
        : Event("session_info", ("app_version", appVersion), ("os_version", osVersion), ("device_model", deviceModel));

    internal sealed class PlayfabIdEvent_Internal(string id) : Event("playfab", ("id", id))
    {
        protected override bool DisableTimestamp => true;
    }

    internal sealed class AppActivityEvent_Internal(int action, int seconds)
        : Event("app_activity", ("action_id", action), ("duration_sec", seconds));

    /// <summary>Opens every batch of a session, always with the time at which the session began.</summary>
    internal sealed class BatchHeaderEvent_Internal(string clientId, string sessionGuid) : Event("batch")
    {
        public int BatchId { get; set; }

        protected override IEnumerable<(string Name, object? Value)> Fields =>
            [("client_hex_id", clientId), ("session_guid", sessionGuid), ("batch_no", BatchId)];
    }
}
