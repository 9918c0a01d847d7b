/*
 * Carries a registration from a task file, where TrelvanPushTask reads it from the "data" object,
 * to PushService, which sends it under other names.
 */
using Newtonsoft.Json;

namespace Trelvan.SDK.Modules.Push;

/// <summary>What a device registers for push messages with, under the names of its task file.</summary>
public sealed class RegisterInfo
{
    /// <summary>
    /// The key must match the file's spelling letter for letter. With another spelling the value
    /// would stay null and the task would count as incomplete.
    /// </summary>
    [JsonProperty("push_messge_type")] public string? PushMessgeType { get; set; }
    [JsonProperty("trelvanid")] public string? TrelvanID { get; set; }
    [JsonProperty("gameid")] public string? GameId { get; set; }
    [JsonProperty("reg_id")] public string? RegId { get; set; }
    [JsonProperty("last_reg_id")] public string? LastRegId { get; set; }
    [JsonProperty("timezone")] public string? Timezone { get; set; }
    [JsonProperty("country")] public string? Country { get; set; }
    [JsonProperty("language")] public string? Language { get; set; }
    [JsonProperty("nickname")] public string? Nickname { get; set; }
    [JsonProperty("adid")] public string? ADID { get; set; }
    [JsonProperty("serial_id")] public string? SerialID { get; set; }
    [JsonProperty("model")] public string? Model { get; set; }
    [JsonProperty("manufacturer")] public string? Manufacturer { get; set; }
    [JsonProperty("os_version")] public string? OSVersion { get; set; }
    [JsonProperty("operator_code")] public string? OperatorCode { get; set; }
    [JsonProperty("operator_name")] public string? OperatorName { get; set; }

    /// <summary>
    /// Null and "" both count as missing. TrelvanPushTask does not send an incomplete registration:
    /// it treats the task as done and deletes its file.
    /// </summary>
    internal bool IsComplete => !new[] { PushMessgeType, TrelvanID, GameId, RegId }.Any(string.IsNullOrEmpty);
}
