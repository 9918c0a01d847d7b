namespace Trelvan.SDK.Modules.Compliance;

/// <summary>What the publisher knows of a player's identity. Name, card number and identifier never go into a log.</summary>
public sealed class TrelvanRealNameVerificationResult
{
    public TrelvanRealNameVerificationState State { get; set; } = TrelvanRealNameVerificationState.Unknow;

    public bool IsMinor { get; set; }

    public TrelvanJuvenilesLevel JuvenilesLevel { get; set; }

    public string? Name { get; set; }

    public string? IDCard { get; set; }

    public string? PI { get; set; }

    public bool IsLegalHoliday { get; set; }

    /// <summary>How long the answer may be kept; 0 for not at all.</summary>
    public long Duration { get; set; }

    /// <summary>Unix seconds.</summary>
    public long ExpiresAt { get; set; }

    /// <summary>With the personal data: for a debugger, not for a log.</summary>
    public override string ToString() =>
        $"{nameof(TrelvanRealNameVerificationResult)}(state:{State},isMinor:{IsMinor},Name:{Name},IDCard:{IDCard},Duration:{Duration}"
        + $",ExpiresAt:{ExpiresAt},JuvenilesLevel:{JuvenilesLevel},PI:{PI},IsLegalHoliday:{IsLegalHoliday})";
}
